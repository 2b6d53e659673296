import { shownBalances, shownTransaction } from '../records/shown.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { ownTransaction } from './moneyCall.ts'

export const partnersCalls: SignedInCalls = {
  /** Where the user's cash orders stand at the partners. */
  'GET /server/wallet/transactions/3p': (call) => {
    const { records } = call.host
    const asked = JSON.parse(call.query.text('transactions')) as { transID: number }[]
    const transactions = asked.map(({ transID }) => ownTransaction(call, transID))
    const accountIDs = new Set(transactions.map(({ accountID }) => accountID))
    return {
      balances: [...accountIDs].flatMap((accountID) => shownBalances(records, accountID)),
      transactions: transactions.map((transaction) => shownTransaction(records, transaction)),
    }
  },
}
