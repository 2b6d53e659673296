import { expect, test } from 'vitest'
import { languageOf } from '../contract/languages'
import { moneyRefusals } from '../contract/moneyRefusals'
import type { EditionName } from '../editions/editions'
import { readCatalogue } from '../scripts/messageTexts'
import { textIn } from '../scripts/textIn'
import { fillCounter } from './fillCounter'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const small = { width: 360, height: 640 }
const texts = { ...readCatalogue('start'), ...readCatalogue('app') }

/** A page on which the host can refuse: how to come there, and which press makes the call. */
interface Step {
  readonly call: string
  readonly open: (app: App) => Promise<unknown>
  readonly press: (app: App) => Promise<unknown>
}

const pressNext = ({ page }: App) => page.locator('#next').click()
const pressCancel = ({ page }: App) => page.locator('h1 ~ div button').last().click()
/** The agreement is asked for once; from then on the press makes the call. */
const pressNextAndAgree = async (app: App) => {
  const agree = app.page.locator('#agree')
  const isCalled = app.page.waitForRequest(/accept/)
  await pressNext(app)
  await Promise.race([isCalled, agree.waitFor()])
  if (await agree.isVisible()) await agree.click()
  await agree.waitFor({ state: 'detached' })
}

const fillAmount = ({ page }: App) => page.locator('[name=amount]').fill('10.00')

const choosePerson = (flow: string) => async (app: App) => {
  await app.goTo(`/wallet/${flow}/user`)
  await app.page.locator('[name=find-user]').fill('luis@example.com')
  await pressNext(app)
  await fillAmount(app)
  await app.page.locator('[name=message]').fill('Gracias')
}

const chooseBank = (flow: string) => async (app: App) => {
  await app.goTo(`/wallet/${flow}/currency/USD/general`)
  await fillAmount(app)
  await app.page.getByRole('radio').first().check({ force: true })
}

const openAmount = (path: string) => async (app: App) => {
  await app.goTo(path)
  await fillAmount(app)
}

const westernUnionFields = {
  deposit: { mtcn: '0555010141' },
  withdraw: { receiverName1: 'Marites', receiverName3: 'Reyes' },
}

const fillWesternUnion = (flow: keyof typeof westernUnionFields, amount: string) => async (app: App) => {
  const { page } = app
  await app.goTo(`/wallet/${flow}/currency/PHP/general`)
  await page.locator('[name=amount]').fill(amount)
  await page.getByRole('radio').first().check({ force: true })
  await pressNext(app)
  for (const [name, value] of Object.entries(westernUnionFields[flow])) {
    await page.locator(`[name=${name}]`).fill(value)
  }
  await page.locator('[name=relationshipToSender]').selectOption('Friend')
}

/** The request of someone else, which the user pays or rejects. */
const openRequest = (page: string) => async (app: App) => {
  const latest = async () => {
    const { transactions } = (await control('records')) as { transactions: { transID: number }[] }
    return Math.max(...transactions.map(({ transID }) => transID))
  }
  const before = await latest()
  await control('request')
  await expect.poll(latest).toBeGreaterThan(before)
  const transID = await latest()
  await expect.poll(async () => (await app.leftovers()).cache).toContain(`"transID":${transID}`)
  await app.goTo(`/wallet/request-money/id/${transID}/${page}`)
}

/** A form, and the confirmation to which it leads. */
const stepsOf = (
  open: Step['open'],
  calls: { readonly initiate: string; readonly accept: string; readonly cancel: string },
  confirm = pressNext,
): readonly Step[] => {
  const openConfirmation = async (app: App) => {
    await open(app)
    await pressNext(app)
    await app.page.waitForURL(/confirm$/)
  }
  return [
    { call: calls.initiate, open, press: pressNext },
    { call: calls.accept, open: openConfirmation, press: confirm },
    { call: calls.cancel, open: openConfirmation, press: pressCancel },
  ]
}

const wallet = (initiate: string, path: string, accept = 'accept') => ({
  initiate: `POST /server/wallet/${initiate}`,
  accept: `PUT /server/wallet/${path}/${accept}`,
  cancel: `PUT /server/wallet/${path}/cancel`,
})

const westernUnion = (flow: string) => ({
  initiate: `POST /server/obrin-wu2/${flow}`,
  accept: `PUT /server/obrin-wu2/${flow}/accept`,
  cancel: `PUT /server/wallet/${flow}/cancel`,
})

/** Its address chooses BTS for whoever has chosen nothing yet. */
const openBts = async (app: App) => {
  await app.goTo(home)
  await fillCounter(app, '/wallet/withdraw/currency/MXN/details/type/207/2')
}

const flows: readonly {
  readonly name: keyof typeof moneyRefusals
  readonly locale: string
  readonly edition?: EditionName
  readonly steps: readonly Step[]
}[] = [
  {
    name: 'wallet.send-money',
    locale: 'es-MX',
    steps: stepsOf(choosePerson('send-money'), wallet('transfer/v2', 'transfer')),
  },
  {
    name: 'wallet.request-money',
    locale: 'fr-CA',
    steps: [
      ...stepsOf(choosePerson('request-money'), wallet('request-money/v2', 'request-money', 'confirm')),
      {
        call: 'PUT /server/wallet/request-money/accept',
        open: openRequest('pending'),
        press: pressNext,
      },
      {
        call: 'PUT /server/wallet/request-money/reject',
        open: openRequest('reject'),
        press: pressNext,
      },
    ],
  },
  {
    name: 'wallet.deposit',
    locale: 'fil-PH',
    steps: stepsOf(chooseBank('deposit'), wallet('deposit', 'deposit'), pressNextAndAgree),
  },
  {
    name: 'wallet.withdraw',
    locale: 'es-US',
    steps: stepsOf(chooseBank('withdraw'), wallet('withdraw', 'withdraw'), pressNextAndAgree),
  },
  {
    name: 'wallet.subaccount.transfer',
    locale: 'fr-FR',
    steps: stepsOf(
      openAmount('/wallet/subaccount/transfer'),
      wallet('subaccount/transfer', 'subaccount/transfer'),
    ),
  },
  {
    name: 'wallet.convert',
    locale: 'en-US',
    steps: stepsOf(openAmount('/wallet/convert/currency/USD/flip/0'), wallet('convert', 'convert')),
  },
  {
    name: 'wallet.withdraw',
    locale: 'fr-CA',
    steps: stepsOf(
      (app) => fillCounter(app, '/wallet/withdraw/currency/MXN'),
      wallet('withdraw', 'withdraw'),
    ),
  },
  {
    name: 'wallet.withdraw',
    locale: 'es-MX',
    steps: stepsOf(openBts, {
      initiate: 'POST /server/bts/salv',
      accept: 'POST /server/bts/sale',
      cancel: 'PUT /server/wallet/withdraw/cancel',
    }),
  },
  {
    name: 'wallet.deposit',
    edition: 'obrin',
    locale: 'en-PH',
    // The transfer arrives once.
    steps: stepsOf(fillWesternUnion('deposit', '2,500.50'), westernUnion('deposit'), pressNextAndAgree).slice(
      0,
      2,
    ),
  },
  {
    name: 'wallet.withdraw',
    edition: 'obrin',
    locale: 'fil-PH',
    steps: stepsOf(fillWesternUnion('withdraw', '10.00'), westernUnion('withdraw'), pressNextAndAgree),
  },
]

/** To these the flow has an answer of its own: the card pays, a reason is asked for, the request has gone out already. */
const answered = [
  'promptDebitToDebit',
  'needsTransactionReason',
  'PUT /server/wallet/request-money/confirm transactionAlreadyComplete',
  'PUT /server/wallet/request-money/cancel transactionAlreadyComplete',
]

/** Whether the host has ended the transaction with its refusal. */
const isEndedBy = (call: string, key: string) =>
  call === 'POST /server/bts/sale' ||
  (call.startsWith('PUT') &&
    /^(transactionAlready.+|galileo error|externalFundsUnavailable|DebitCardVelocityIssue)$/.test(key)) ||
  (call === 'PUT /server/wallet/withdraw/accept' &&
    /^(inpamexError|inactiveLocation|overPayoutLimit)$/.test(key))

/** What stands in the form. */
const typedIn = ({ page }: App) =>
  page
    .locator('select, textarea, input:not([type=radio], [type=submit]), input:checked')
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value))

/** What the page says of a refusal, whether all of that is in sight, and whether the keyboard has lost its place. */
const readRefusal = ({ page }: App) =>
  page.evaluate(() => {
    const place =
      document.querySelector('[role=dialog]') ?? document.querySelector('[aria-invalid=true], [role=alert]')
    const textId = place?.hasAttribute('aria-invalid') && place.getAttribute('aria-describedby')
    const told = textId ? document.getElementById(textId) : place
    const { bottom, left, top, width } = told?.getBoundingClientRect() ?? new DOMRect()
    const isInSight = [top + 2, bottom - 2].every((y) =>
      told?.contains(document.elementFromPoint(left + width / 2, y)),
    )
    // A receipt is drawn anew when the host tells its true state.
    const hasFocus = document.activeElement !== document.body || location.pathname.endsWith('order')
    return { text: told?.textContent ?? '', isInSight, hasFocus, isDialog: place?.role === 'dialog' }
  })

test.each(flows)(
  '$name: every refusal is told in sight, and what was typed stays ($locale)',
  async ({ edition, locale, name, steps }) => {
    const app = await startApp({ edition, user: 'ana', locale, viewport: small })
    const { page } = app
    const dialog = page.getByRole('dialog')
    const path = () => app.path()
    const language = languageOf((await page.locator('html').getAttribute('lang')) ?? '')
    const textOf = (key: string) => {
      const row = texts[`global.validation.default.${key}.any.invalid`]
      if (!row) throw new Error(`"${key}" has no text`)
      return textIn(row, language)
    }
    const unknown = textOf('serverError')
    const stillOpen = textOf('transactionStillOpen')
    const calls: Readonly<Record<string, readonly string[]>> = moneyRefusals[name]

    for (const { call, open, press } of steps) {
      await open(app)
      for (const key of calls[call] ?? []) {
        if (answered.includes(key) || answered.includes(`${call} ${key}`)) continue
        const message = `${call} refuses with ${key}`
        const before = path()
        const typed = await typedIn(app)
        await control('next', { call, effect: `refuse:${key}` })
        const refused = page.waitForResponse((response) => response.status() === 400)
        await press(app)
        await refused

        const hasEnded = isEndedBy(call, key)
        const read = async () => {
          const { isDialog, text, ...state } = await readRefusal(app)
          const isTold = text !== '' && !text.includes(unknown)
          const saysOpen = text.includes(stillOpen) === (!call.startsWith('POST') && !isDialog && !hasEnded)
          return { ...state, isTold, saysOpen, isReceipt: path().endsWith('order') }
        }
        await expect
          .poll(read, { message })
          .toEqual({ hasFocus: true, isInSight: true, isTold: true, saysOpen: true, isReceipt: hasEnded })

        const asksForCode = key === 'highRiskUser' && (await dialog.isVisible())
        if (path() === before && !asksForCode && (await dialog.isVisible())) {
          await dialog.getByRole('button').click()
          await dialog.waitFor({ state: 'detached' })
        }
        // What is wrong with the amount is mended a step before.
        if (path() !== before && path().endsWith('general')) {
          await pressNext(app)
          await page.waitForURL(app.origin + before)
        }
        if (asksForCode || path() !== before) await open(app)
        else await expect.poll(() => typedIn(app), { message }).toEqual(typed)
      }

      const before = path()
      await press(app)
      await page.waitForURL(({ pathname }) => pathname !== before)
    }
  },
)
