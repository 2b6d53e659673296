import { expect, test } from 'vitest'
import { startTestApps } from './startApp'

const { startApp } = startTestApps()

test('money goes from one dashboard to the other, to the cent', async () => {
  const [ana, luis] = await Promise.all([startApp({ user: 'ana' }), startApp({ user: 'luis' })])
  const before = await Promise.all([ana.balance(), luis.balance()])

  await ana.sendMoney({ to: 'luis@example.com', amount: '25.40', message: 'For the bus' })
  await ana.sees('Confirm Transfer')
  await ana.press('Confirm')
  await ana.sees('Send Money Receipt')
  await ana.page.reload()
  await ana.sees('"For the bus"')

  await luis.sees(/Received \$25\.40/)
  await ana.press('Done')
  const after = await Promise.all([ana.balance(), luis.balance()])
  expect(after.map((cents, index) => cents - (before[index] ?? 0))).toEqual([-2540, 2540])
})
