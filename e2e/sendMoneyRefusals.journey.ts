import { expect, test } from 'vitest'
import { commonAuthErrorKeys } from '../contract/commonAuthErrorKeys'
import { unfinished } from './faultsOf'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const locales = ['en-US', 'es-MX', 'fr-CA', 'fil-PH']
const small = { width: 360, height: 640 }

const initiateKeys = [
  ...commonAuthErrorKeys.filter((key) => !key.startsWith('transactionAlready')),
  ...[
    'amount',
    'belowMinimumDebitSendAmount',
    'RecipientAboveAggregateBalanceLimit',
    'userHasNoDebitAccount',
  ],
  ...['fromUserUnverified', 'userUnverified', 'userId', 'toUserHandle', 'toUserEmail', 'toUserPhone'],
  ...['toUserEmailUnverified', 'toUserPhoneUnverified', 'unlicensedState', 'unlicensedStateCounterparty'],
]
const acceptKeys = [
  ...['fundsUnavailable', 'userId', 'galileo error', 'externalFundsUnavailable', 'DebitCardVelocityIssue'],
  ...['transactionAlreadyCanceled', 'transactionAlreadyComplete', 'transactionAlreadyRejected'],
]

const amount = ({ page }: App) => page.locator('[name=amount]')
const next = ({ page }: App) => page.locator('#next')

const openAmountStep = async (app: App) => {
  await app.goTo('/wallet/send-money/user')
  await app.page.locator('[name=find-user]').fill('luis@example.com')
  await next(app).click()
  await amount(app).fill('10.00')
  await app.page.locator('[name=message]').fill('Gracias')
}

/** Presses on, and reads what the host's refusal says to the user. */
const refusal = async (app: App, call: string, key: string) => {
  await control('next', { call, effect: `refuse:${key}` })
  const answered = app.page.waitForResponse((response) => response.status() === 400)
  await next(app).click()
  await answered
  const place = app.page.locator('[aria-invalid=true], [role=alert], [role=dialog]').first()
  const textId = (await place.getAttribute('aria-invalid')) && (await place.getAttribute('aria-describedby'))
  return (textId ? app.page.locator(`[id="${textId}"]`) : place).innerText()
}

test.each(locales)('every refusal is told in %s, and what was typed stays', async (locale) => {
  const app = await startApp({ user: 'ana', locale, viewport: small })
  const told: Record<string, string> = {}

  await openAmountStep(app)
  for (const key of initiateKeys) {
    told[key] = await refusal(app, 'POST /server/wallet/transfer/v2', key)
    expect(await amount(app).inputValue()).toMatch(/^10[.,]00$/)
    if (key.startsWith('unlicensed')) await openAmountStep(app)
  }
  for (const key of acceptKeys) {
    if (await amount(app).isVisible()) await next(app).click()
    await app.page.waitForURL(/confirm$/)
    told[`accept ${key}`] = await refusal(app, 'PUT /server/wallet/transfer/accept', key)
    if (!app.path().endsWith('confirm')) await openAmountStep(app)
  }

  const unknown = await refusal(app, 'POST /server/wallet/transfer/v2', 'nobody knows this key')
  const silent = Object.entries(told).filter(([, text]) => unfinished.test(text) || text === unknown || !text)
  expect(silent).toEqual([])
})
