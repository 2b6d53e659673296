/*
 * Empties the accounts of an archived user and tells the owner the amount in each currency. While
 * a deposit or withdrawal is pending it does nothing, so it must be called again once that has
 * settled. Paid-out balances are zero, so a repeated call doesn't pay them twice.
 */
import { TRANS_STATE, TRANS_TYPE } from '../../contract/enumerations.ts'
import type { Host } from '../Host.ts'
import { tellOwner } from '../outbox/Outbox.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { moveMoney } from './movements.ts'

const isOnItsWay = ({ transStateID, transTypeID }: StoredTransaction) =>
  transStateID === TRANS_STATE.PENDING &&
  (transTypeID === TRANS_TYPE.DEPOSIT || transTypeID === TRANS_TYPE.WITHDRAWAL)

/** Mails the rest of the money in a closed account to its owner, as soon as no deposit or withdrawal is pending. */
export const payOutClosedAccount = (
  { outbox, records }: Pick<Host, 'outbox' | 'records'>,
  userID: number,
) => {
  const user = records.users.get(userID)
  if (!user?.isArchived || records.transactionsOf(userID).some(isOnItsWay)) return
  const amounts = new Map<string, number>()
  for (const { accountID } of records.accountsOf(userID)) {
    for (const currencyCode of records.ledger.currenciesOf(accountID)) {
      const cents = records.ledger.centsOf(accountID, currencyCode)
      // A negative balance is skipped, not set off against the user's other accounts.
      if (cents <= 0) continue
      const payment = { accountID, userID, cents: -cents, currencyCode, transTypeID: TRANS_TYPE.ADJUSTMENT }
      moveMoney(records, records.transactions.add(payment, Date.now()))
      // Accounts are added up by currency: 1200 and 300 cents in dollars give one message about
      // 1500.
      amounts.set(currencyCode, (amounts.get(currencyCode) ?? 0) + cents)
    }
  }
  for (const [currencyCode, cents] of amounts) {
    const values = { amount: { cents, currencyCode } }
    tellOwner(outbox, user, ['Closed_Account_Balance', 'Closed_Account_Balance'], values)
  }
}
