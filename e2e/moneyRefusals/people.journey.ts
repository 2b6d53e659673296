import { expect } from 'vitest'
import type { App } from '../startApp'
import { fillAmount, pressNext, stepsOf, testRefusals, wallet } from './testRefusals'

const choosePerson = (flow: string) => async (app: App) => {
  await app.goTo(`/wallet/${flow}/user`)
  await app.enter(app.page.locator('[name=find-user]'), 'luis@example.com')
  await pressNext(app)
  await fillAmount(app)
  await app.enter(app.page.locator('[name=message]'), 'Gracias')
}

/** Opens the request of another user, which this user pays or rejects. */
const openRequest = (page: string) => async (app: App) => {
  const { control } = app.host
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

testRefusals(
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
        press: ({ page }) => page.locator('#accept').click(),
      },
      {
        call: 'PUT /server/wallet/request-money/reject',
        open: openRequest('reject'),
        press: pressNext,
      },
    ],
  },
)
