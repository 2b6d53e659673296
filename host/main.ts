import { editions } from '../editions/editions.ts'
import { createHost } from './createHost.ts'
import { demoPassword } from './seed/addUser.ts'
import { demoEmail } from './seed/seedRecords.ts'

const { port } = await createHost({
  port: Number(process.env.PORT ?? 4100),
  isLive: process.argv.includes('--live'),
})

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
