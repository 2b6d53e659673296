import type { AccountBalance } from '../contract/records'
import type { AccountRecord } from '../host/records/Records'
import type { App } from './startApp'

type Control = (command: string) => Promise<unknown>

/** The balances of the demo user in the host's ledger, in cents: first the primary account, then the card. */
export const ledgerOf = async (control: Control) => {
  const { accounts, balances } = (await control('records')) as {
    accounts: AccountRecord[]
    balances: AccountBalance[]
  }
  return accounts.map(({ accountID }) => {
    const centsOf = (currencyCode: string) => {
      const balance = balances.find((one) => one.accountID === accountID && one.currencyCode === currencyCode)
      return Math.round((balance?.available ?? 0) * 100)
    }
    return { USD: centsOf('USD'), MXN: centsOf('MXN') }
  })
}

/** The balances that a form shows below its fields, in cents. */
export const shownBalances = async ({ page }: App) => {
  const texts = await page.getByText(/^Balance: /).allInnerTexts()
  return texts.map((text) => Number(text.replace(/\D/g, '')))
}
