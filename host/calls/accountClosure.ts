/*
 * Closes a user's account when she sends her email address and password. The checks all come
 * first, so a refused request changes nothing. After them the unconfirmed transactions are
 * cancelled, the user is archived, and what the account holds is paid out. The sessions end last,
 * since the steps before them still work for the signed-in user.
 */
import { TRANS_STATE, TRANS_TYPE } from '../../contract/enumerations.ts'
import type { Host } from '../Host.ts'
import { changeSides } from '../money/movements.ts'
import { payOutClosedAccount } from '../money/payOutClosedAccount.ts'
import { alertTo, tellOwner } from '../outbox/Outbox.ts'
import { fullNameOf } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { announce } from './moneyCall.ts'
import { checkPassword } from './signIn.ts'
import { awaitsCash } from './westernUnionCashOut.ts'

const { CANCELED, CANCELED_FROM_INITIATED, INITIATED, PENDING } = TRANS_STATE

/**
 * A pending transaction counts only if it is a money request, because other pending ones are
 * already on their way. An initiated one counts unless it waits for cash to be collected.
 */
const isUnconfirmed = (transaction: StoredTransaction) =>
  transaction.transStateID === PENDING
    ? transaction.transTypeID === TRANS_TYPE.MONEY_REQUEST
    : transaction.transStateID === INITIATED && !awaitsCash(transaction)

/** Cancels all transactions that wait for a confirmation. If another user has seen one, that user is informed. */
const endUnconfirmed = (host: Host, user: UserRecord) => {
  const { outbox, records } = host
  for (const transaction of records.transactionsOf(user.id).filter(isUnconfirmed)) {
    // A transaction that this user started and never confirmed has not reached anyone else, so it
    // gets its own state and no notice.
    const isUnknownToOthers = transaction.transStateID === INITIATED && transaction.startedBy === user.id
    const transStateID = isUnknownToOthers ? CANCELED_FROM_INITIATED : CANCELED
    const sides = changeSides(records, transaction, { transStateID, partnerTransactionStateID: null })
    const other = records.users.get(transaction.counterpartyID ?? 0)
    // Skips only the notice. Both sides have been cancelled by now.
    if (!other || isUnknownToOthers) continue
    announce(host, sides)
    alertTo(outbox, other, transaction.transTypeID, 'Ended_By_Account_Closure', {
      amount: transaction,
      otherName: fullNameOf(user),
    })
  }
}

export const accountClosureCalls: SignedInCalls = {
  /** Money on its way still arrives. What the account holds at the end is mailed to the owner. */
  'POST /server/user/closeAccount': (call) => {
    const { body, host, session, user } = call
    const { live, outbox, records, sessions } = host
    // An account under review can't be closed: its money must not leave.
    if (user.ofacLocked) refuse('ofacCollision')
    if (body.optionalText('email') !== user.profiles.local.email.value) refuse('email')
    checkPassword(records, user.id, body.password('password'))

    endUnconfirmed(host, user)
    records.changeUser(user.id, { isArchived: true })
    // Removing the current element while looping over a Set doesn't make the loop miss others.
    for (const former of records.formerHandles) {
      if (former.userID === user.id) records.formerHandles.delete(former)
    }
    tellOwner(outbox, user, ['Account_Closed', 'Account_Closed'])
    // Follows endUnconfirmed, so no open confirmation can still claim the money that is paid out.
    payOutClosedAccount(host, user.id)
    live.push(user.id, 'UserArchived', { id: user.id, userID: user.id, isArchived: true })
    sessions.endOthers(user.id, session)
    // The call goes on with the session that replaces the ended one.
    call.session = sessions.end(session)
  },
}
