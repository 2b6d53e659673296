import { expect, test } from 'vitest'
import { openVendor } from '../openVendor'
import { type App, home } from '../startApp'
import { testHurries } from './testHurries'

const fill = async (app: App) => {
  await openVendor(app, 'US', '0031766')
  await app.enter('Price / Amount to pay', '10.00')
}

const { slowDown, startApp } = testHurries({
  fill,
  next: 'Submit',
  asksFirst: 'AccountQuery',
  form: /^\/wallet\/pay-bills\/vendor\/0031766$/,
  confirm: /^\/wallet\/pay-bills\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/pay-bills\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/pay-bills\/vendor\/0031766$/,
  sides: 1,
  cents: 1000,
})

test('if the user cancels while the account is still loading, no payment begins', async () => {
  const app = await startApp({ user: 'ana' })
  await fill(app)
  const begun: string[] = []
  app.page.on('request', (request) => {
    if (request.url().includes('/billpay/') && request.method() !== 'GET') begun.push(request.url())
  })
  const lastAnswer = await slowDown(app, 'AccountQuery')
  await app.press('Submit')
  await app.isHeld('AccountQuery')
  await app.press('Cancel')
  await app.waitForPath(home)
  await lastAnswer()
  expect(begun).toEqual([])
})
