import { expect, test } from 'vitest'
import { commonAuthErrorKeys } from '../contract/commonAuthErrorKeys'
import { faultsOf, unfinished } from './faultsOf'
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
  await app.page.goto(`${app.origin}/wallet/send-money/user`)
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
  return app.page
    .locator('.MuiFormHelperText-root.Mui-error, [role=alert], [role=dialog]')
    .first()
    .innerText()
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

/** Goes on with the Tab key until it stands on the control. */
const tabTo = async ({ page }: App, selector: string) => {
  for (let presses = 0; presses < 40; presses++) {
    if (await page.evaluate((css) => document.activeElement?.matches(css), selector)) return
    await page.keyboard.press('Tab')
  }
  throw new Error(`The keyboard does not reach ${selector}.`)
}

test.each(locales)('the keyboard alone sends money on a small screen in %s', async (locale) => {
  const app = await startApp({ user: 'ana', locale, viewport: small })
  const { page } = app
  const faults: string[] = []
  const check = async (step: string) => {
    await page.waitForURL((url) => url.pathname.endsWith(step))
    await next(app).or(page.locator('button.MuiButton-contained')).first().waitFor()
    const isTooWide = await page.evaluate(() => document.documentElement.scrollWidth > innerWidth)
    for (const fault of [...(isTooWide ? ['too wide'] : []), ...(await faultsOf(app))]) {
      faults.push(`${step}: ${fault}`)
    }
  }

  await page.goto(`${app.origin}/wallet/send-money`)
  await check('/user')
  await tabTo(app, '[name=find-user]')
  await page.keyboard.type('rosa@example.com')
  await page.keyboard.press('Enter')
  await check('/app-picker')
  await tabTo(app, '[type=radio]')
  await page.keyboard.press('ArrowDown')
  await tabTo(app, '#next')
  await page.keyboard.press('Enter')
  await check('/amount')
  await tabTo(app, '[name=amount]')
  await page.keyboard.type('1250')
  await page.keyboard.press('Enter')
  await check('/confirm')
  await tabTo(app, '#next')
  await page.keyboard.press('Enter')
  await check('/order')
  await tabTo(app, 'button.MuiButton-contained')
  await page.keyboard.press('Enter')
  await app.waitForPath('/dashboard/transactions/all')
  expect(faults).toEqual([])
})
