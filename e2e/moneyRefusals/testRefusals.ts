import { expect, test } from 'vitest'
import { languageOf } from '../../contract/languages'
import { moneyRefusals } from '../../contract/moneyRefusals'
import type { EditionName } from '../../editions/editions'
import { readCatalogue } from '../../scripts/messageTexts'
import { textIn } from '../../scripts/textIn'
import { type App, startTestApps } from '../startApp'

const small = { width: 360, height: 640 }
const texts = { ...readCatalogue('start'), ...readCatalogue('app') }

/** A call that the host can refuse: how to open its page, and which press sends the call. */
interface Step {
  readonly call: string
  readonly open: (app: App) => Promise<unknown>
  readonly press: (app: App) => Promise<unknown>
}

export const pressNext = ({ page }: App) => page.locator('#next').click()
const pressCancel = ({ page }: App) => page.locator('h1 ~ div button').last().click()
/** Only the first press asks for the agreement. Later presses send the call at once. */
export const pressNextAndAgree = async (app: App) => {
  const agree = app.page.locator('#agree')
  const isCalled = app.page.waitForRequest(/accept/)
  await pressNext(app)
  await Promise.race([isCalled, agree.waitFor()])
  if (await agree.isVisible()) await agree.click()
  await agree.waitFor({ state: 'detached' })
}

export const fillAmount = (app: App) => app.enter(app.page.locator('[name=amount]'), '10.00')

/** The steps of a form and its confirmation. */
export const stepsOf = (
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

/** The calls of a flow without a partner's own calls. */
export const wallet = (initiate: string, path: string, accept = 'accept') => ({
  initiate: `POST /server/wallet/${initiate}`,
  accept: `PUT /server/wallet/${path}/${accept}`,
  cancel: `PUT /server/wallet/${path}/cancel`,
})

interface Flow {
  readonly name: keyof typeof moneyRefusals
  readonly locale: string
  /** "tolvana" by default. */
  readonly edition?: EditionName
  readonly steps: readonly Step[]
}

/** Refusals that the flow handles itself: it pays from the card, asks for a reason, or shows a request as sent. */
const answered = [
  'promptDebitToDebit',
  'needsTransactionReason',
  'PUT /server/wallet/request-money/confirm transactionAlreadyComplete',
  'PUT /server/wallet/request-money/cancel transactionAlreadyComplete',
]

/** Whether this refusal also ends the transaction. */
const isEndedBy = (call: string, key: string) =>
  call === 'POST /server/bts/sale' ||
  (call.startsWith('PUT') &&
    /^(transactionAlready.+|galileo error|externalFundsUnavailable|DebitCardVelocityIssue)$/.test(key)) ||
  (call === 'PUT /server/wallet/withdraw/accept' &&
    /^(inpamexError|inactiveLocation|overPayoutLimit)$/.test(key))

/** The values in the form. */
const typedIn = ({ page }: App) =>
  page
    .locator('select, textarea, input:not([type=radio], [type=submit]), input:checked')
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value))

/** The error on the page, whether all of it is in sight, and whether the page has kept the focus. */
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
    // A receipt loses the focus when it is drawn again with the state that the host sends.
    const hasFocus = document.activeElement !== document.body || location.pathname.endsWith('order')
    return { text: told?.textContent ?? '', isInSight, hasFocus, isDialog: place?.role === 'dialog' }
  })

/** Tests each call of these flows with each refusal that the host can send. */
export const testRefusals = (...flows: readonly Flow[]) => {
  const { control, startApp } = startTestApps()

  test.each(flows)(
    '$name: every error is in sight, and the form keeps its values ($locale)',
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
          // An error of the amount leads back to the step before.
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
}
