import { editions } from '../editions/editions.ts'
import { createHost } from './createHost.ts'
import { demoPassword } from './seed/addUser.ts'
import { demoEmail } from './seed/seedRecords.ts'

const wantedPort = Number(process.env.PORT ?? 4100)
const { port } = await createHost({ port: wantedPort, isLive: process.argv.includes('--live') }).catch(
  (error) => {
    if (error.code !== 'EADDRINUSE') throw error
    console.error(`Port ${wantedPort} is taken. Choose another one: PORT=${wantedPort + 100} npm start`)
    process.exit(1)
  },
)

const [first, ...others] = editions.map(({ hostName, metadata }) => ({
  name: metadata.appDisplayName,
  url: `http://${hostName}:${port}`,
}))
console.info(`
  ${first?.name} is ready:  ${first?.url}

  E-mail     ${demoEmail}
  Password   ${demoPassword}

  Messages that were sent    ${first?.url}/outbox
  Send money, go offline     ${first?.url}/control

${others.map(({ name, url }) => `  ${name.padEnd(18)} ${url}`).join('\n')}
`)
