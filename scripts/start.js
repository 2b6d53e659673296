import { installPackages, run } from './setUp.js'

// `npm start` serves the production build; `npm run dev` reloads client and host while you work on them.
const isLive = process.argv.includes('--live')

installPackages()
if (isLive) {
  // The host reads the GraphQL documents only when it starts, so it must restart when they change.
  run('npx', 'tsx', 'watch', '--include', 'contract/**/*.graphql', 'host/main.ts', '--live')
} else {
  console.info('Building the client.')
  run('npm', 'run', '--silent', 'build')
  run('npx', 'tsx', 'host/main.ts')
}
