import { expect, test } from 'vitest'
import { fillCashOut } from './fillCashOut'
import { fillTransfer } from './fillTransfer'
import { type App, startTestApps } from './startApp'

const { startApp } = startTestApps()

type Action = (app: App) => Promise<unknown>

const next: Action = (app) => app.press('Next')
const confirm: Action = (app) => app.press('Confirm')
const choose =
  (email: string): Action =>
  async (app) => {
    await app.enter(app.page.locator('#user-handle-auto-complete-text-field'), email)
    await app.press('Next')
  }
const sendAmount: Action = async (app) => {
  await app.enter('Amount', '1.00')
  await app.press('Next')
}
const sendWithMessage: Action = async (app) => {
  await app.enter('Message (Optional)', 'Rent')
  await sendAmount(app)
}

interface Walk {
  readonly start: Parameters<typeof startApp>[0]
  /** The path that the user opens or what the user does, and ids that the page then has. */
  readonly steps: readonly (readonly [string | Action, ...string[]])[]
}

const walks: Readonly<Record<string, Walk>> = {
  'a visitor': {
    start: { path: '/user/sign-in' },
    steps: [
      ['/user/sign-in', 'main-scroll-id', 'mainWrapper', 'to-sign-up', 'to-reset-password'],
      ['/user/sign-up/account/1', 'country-select-field', 'currency-select-field', 'next'],
    ],
  },
  'a user who sends and requests money': {
    start: { user: 'luis' },
    steps: [
      ['/wallet/send-money/user', 'wallet-send-money-user', 'user-handle-auto-complete-text-field'],
      [choose('ana@example.com'), 'wallet-user-multi-app', 'wallet-user-multi-app-radio', 'prev', 'next'],
      [
        next,
        'wallet-send-money-amount',
        'currency-select-field',
        'currency-text-field',
        'send-money-message',
      ],
      [
        sendWithMessage,
        'wallet-send-money-confirm',
        'wallet-amount-row',
        'wallet-transaction-user-row',
        'wallet-description-row',
      ],
      [confirm, 'wallet-send-money-order', 'wallet-created-row', 'done'],
      ['/wallet/request-money/user', 'wallet-request-money-user'],
      [
        choose('mateo@example.com'),
        'request-money-app-picker',
        'wallet-user-in-another-app',
        'wallet-confirm-other-user',
        'app-icon-and-name',
      ],
      [next, 'wallet-request-money-amount', 'currency-text-field', 'request-money-message'],
      [sendAmount, 'wallet-request-money-confirm'],
      [confirm, 'wallet-request-money-order', 'done'],
    ],
  },
  'a user who moves money between accounts and currencies': {
    start: { user: 'ana' },
    steps: [
      ['/wallet/subaccount/transfer', 'currency-select-field', 'currency-text-field'],
      [sendAmount, 'wallet-transfer-money-confirm'],
      [confirm, 'wallet-transfer-money-order'],
      [
        '/wallet/convert/currency/USD/flip/0',
        'convert-initiate-from-currency-select',
        'convert-initiate-to-currency-select',
        'currency-text-field',
      ],
      [sendAmount, 'convert-currency-confirm'],
      [confirm, 'convert-currency-order'],
      ['/user/settings/profile', 'user-profile-form', 'language-select-field', 'country-select-field'],
    ],
  },
  'a user of Western Union': {
    start: { edition: 'obrin', user: 'ana' },
    steps: [
      [
        (app) => fillCashOut(app, '5,000.00'),
        'receiver-details-form',
        'delivery-service-select-field',
        'relationship-select-field',
        'transaction-reason-select-field',
      ],
      ['/dashboard/transactions/all', 'mainWrapper'],
      [(app) => fillTransfer(app, '5,000.00', '0555010142'), 'standard-name', 'relationship-select-field'],
    ],
  },
}

test.each(Object.entries(walks))(
  'outside scripts find the elements by their ids: %s',
  async (_, { start, steps }) => {
    const app = await startApp(start)
    for (const [action, ...ids] of steps) {
      await (typeof action === 'string' ? app.goTo(action) : action(app))
      for (const id of ids) {
        await expect.poll(() => app.page.locator(`[id="${id}"]`).count(), { message: id }).toBe(1)
      }
    }
  },
)
