import { expect, test } from 'vitest'
import { fillTransfer } from './fillTransfer'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const start = () => startApp({ edition: 'obrin', user: 'ana' })

const confirm = async (app: App) => {
  await app.press('Confirm')
  await app.press('Agree')
}

test('a large transfer needs a reason, an agreement and a code, and can be received only once', async () => {
  const app = await start()
  const before = await app.balance()
  await fillTransfer(app, '6,500.00', '055-501-0149')
  await app.press('Next')
  await app.sees('Transaction reason is required.')
  await app.page.getByLabel('Transaction Reason').selectOption('Gift')
  await app.press('Next')
  await app.sees('Invalid MTCN Number')
  await app.enter('MTCN', 'MTCN: 055-501-0142')
  await app.press('Next')
  await app.sees('Confirm Cash In')
  for (const fact of ['0555010142', 'Gift', 'Marites', 'Friend']) await app.sees(fact)
  await confirm(app)
  await app.passCode()
  await app.sees('Cash In Order')
  await app.press('Done')
  await app.waitForPath(home)
  await expect.poll(() => app.balance()).toBe(before + 6_500_00)

  await fillTransfer(app, '4,999.99', '0555010142')
  await app.press('Next')
  await app.sees('Invalid MTCN Number')
})

test('a wrong amount leads back to its field, and the other fields keep their values', async () => {
  const app = await start()
  await fillTransfer(app, '2,500.00', '0555010141')
  await app.enter('My WU Number', '555010142')
  await app.press('Next')
  await app.sees('Amount mismatch for the transaction')
  await app.enter(app.page.getByLabel('Amount'), '2,500.50')
  await app.press('Next')
  expect(await app.page.getByLabel('MTCN').inputValue()).toBe('0555010141')
  expect(await app.page.getByLabel('My WU Number').inputValue()).toBe('555010142')
  await app.press('Next')
  await app.sees('Confirm Cash In')
})

const question = 'In order to continue, WU needs a transaction reason to be supplied'

test('if Western Union asks for a reason before the confirmation, the user only adds the reason', async () => {
  const app = await start()
  await fillTransfer(app, '1,200.00', '0555010143')
  await app.press('Next')
  await app.sees(question)
  await app.press('Next')
  await app.sees('Transaction reason is required.')
  await app.page.getByLabel('Transaction Reason').selectOption('Gift')
  await app.press('Next')
  await app.sees('Confirm Cash In')
  await app.sees('Gift')
})

test('if Western Union asks for a reason at the confirmation, the user adds it and confirms again', async () => {
  const app = await start()
  const before = await app.balance()
  await fillTransfer(app, '1,800.00', '0555010144')
  await app.press('Next')
  await control('next', { call: 'PUT /server/obrin-wu2/deposit/accept', effect: 'hold' })
  await confirm(app)
  await app.sees('Transacting with a third party')
  await control('clear')
  await app.sees(question)
  await confirm(app)
  await app.sees('Valid transaction reason is required.')
  // Only the field shows an error, without a general error above it.
  expect(await app.page.getByText("This hasn't gone through").count()).toBe(0)
  await app.page.getByLabel('Transaction Reason').selectOption('Gift')
  await app.press('Confirm')
  await app.sees('Cash In Order')
  await app.press('Done')
  await expect.poll(() => app.balance()).toBe(before + 1_800_00)
})
