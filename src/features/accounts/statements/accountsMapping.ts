import { TRANS_STATE } from '../../../../contract/enumerations'
import type { StatementData } from '../../../../contract/StatementData'

export type StatementTransaction = StatementData['transactions'][number]

/** The sums of one currency of an account. Amounts are whole hundredths, and outgoing money is negative. */
interface CurrencySummary {
  balanceStart: number
  balanceEnd: number
  totalCredits: number
  totalDebits: number
}

/** An account of the statement with its completed transactions, newest first. */
export type MappedAccount = StatementData['accounts'][number] & {
  readonly transactions: StatementTransaction[]
  readonly summaryByCurrency: Map<string, CurrencySummary>
}

/** Accounts by their id, the oldest first. */
export type AccountsMapping = ReadonlyMap<number, MappedAccount>

/** Calculates the opening balances from the closing balances and the transactions. */
export const buildAccountsMapping = (
  data: Pick<StatementData, 'accounts' | 'balanceHistoryEnd' | 'transactions'>,
): AccountsMapping => {
  const accountsMapping = new Map(
    data.accounts
      .toSorted((a, b) => a.accountID - b.accountID)
      .map((account): [number, MappedAccount] => [
        account.accountID,
        { ...account, transactions: [], summaryByCurrency: new Map() },
      ]),
  )
  for (const { accountID, currencyCode, currentBal } of data.balanceHistoryEnd) {
    const balance = Math.round(currentBal * 100)
    const summary = { balanceStart: balance, balanceEnd: balance, totalCredits: 0, totalDebits: 0 }
    accountsMapping.get(accountID)?.summaryByCurrency.set(currencyCode, summary)
  }
  const completed = data.transactions.filter(({ transStateID }) => transStateID === TRANS_STATE.COMPLETE)
  for (const transaction of completed.toSorted((a, b) => b.updateDate - a.updateDate)) {
    const account = accountsMapping.get(transaction.accountID)
    account?.transactions.push(transaction)
    const summary = account?.summaryByCurrency.get(transaction.currencyCode)
    if (!summary) continue
    const amount = Math.round(transaction.amount * 100)
    summary.balanceStart -= amount
    summary[amount > 0 ? 'totalCredits' : 'totalDebits'] += amount
  }
  return accountsMapping
}
