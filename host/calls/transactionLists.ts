/** Returns lists of transactions page by page, and archives transactions. */

import { TRANS_STATE } from '../../contract/enumerations.ts'
import { transactionsPerPage } from '../../contract/transactionsPerPage.ts'
import type { Caller } from '../Host.ts'
import { shownTransaction, shownUser, visibleTransactions } from '../records/clientRecords.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { type Mutations, type Queries, signedInUser } from '../transport/graphqlCalls.ts'
import { ownTransaction } from './moneyCall.ts'
import { sessionAccount, sessionUserWithID } from './users.ts'

interface PageArguments {
  readonly accountID: number
  readonly cursor: number
  readonly userID: number
}

const { CANCELED, COMPLETE, INITIATED, PENDING, REJECTED } = TRANS_STATE
const statesByList: Readonly<Record<string, readonly number[]>> = {
  transactionsComplete: [COMPLETE, REJECTED, CANCELED],
  transactionsInitiated: [INITIATED],
  transactionsPending: [PENDING],
}

const directions: Readonly<Record<string, (transaction: StoredTransaction) => boolean>> = {
  '': () => true,
  MoneyIn: ({ cents }) => cents > 0,
  MoneyOut: ({ cents }) => cents < 0,
}

/** The nine lists, such as `transactionsPendingMoneyIn`. */
const pageQueries: Queries = Object.fromEntries(
  Object.entries(statesByList).flatMap(([list, states]) =>
    Object.entries(directions).map(([direction, isInDirection]) => [
      `${list}${direction}`,
      (args: PageArguments, caller: Caller) => {
        const account = sessionAccount(caller, args)
        if (!account) return null
        const { records } = caller.host
        const page = visibleTransactions(records, account.accountID)
          .filter(
            (transaction) =>
              transaction.sortDate < args.cursor &&
              transaction.archived === 0 &&
              states.includes(transaction.transStateID) &&
              isInDirection(transaction),
          )
          .slice(0, transactionsPerPage)
        const transactions = page.map((transaction) => shownTransaction(records, transaction))
        return { id: account.accountID, accountID: account.accountID, userID: account.userID, transactions }
      },
    ]),
  ),
)

export const transactionListQueries: Queries = {
  ...pageQueries,

  transactionsArchived: ({ cursor, userID }: { cursor?: number; userID: number }, caller) => {
    const { records } = caller.host
    const user = sessionUserWithID(caller, userID)
    if (!user) return null
    const archived = records
      .accountsOf(userID)
      .flatMap(({ accountID }) => visibleTransactions(records, accountID))
      .filter(
        ({ archived, updateDate }) => archived === 1 && updateDate < (cursor ?? Number.POSITIVE_INFINITY),
      )
      .sort((a, b) => b.updateDate - a.updateDate)
      .slice(0, transactionsPerPage)
    return {
      ...shownUser(records, user),
      archivedTransactions: archived.map((transaction) => shownTransaction(records, transaction)),
    }
  },
}

export const transactionListMutations: Mutations = {
  ArchiveTransaction: ({ archived, transID }: { archived: boolean; transID: number }, caller) => {
    const { transactions } = caller.host.records
    const transaction = ownTransaction(caller.host, signedInUser(caller).id, transID)
    // Keeps the old `updateDate`, which lists show: archiving must not make a transaction look new.
    const changed = transactions.change(transID, { archived: archived ? 1 : 0 }, transaction.updateDate)
    return { archivedTransaction: shownTransaction(caller.host.records, changed) }
  },
}
