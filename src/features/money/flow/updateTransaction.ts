import type { AccountTransaction } from '../../../../contract/records'
import type { MoneyAnswer } from '../../../core/services/AppEvent'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/** Confirms a transaction that was created before, or ends it. */
export type TransactionCall = (
  transaction: AccountTransaction,
  requestID: string,
) => Promise<Outcome<MoneyAnswer>>

/**
 * In ms, for each attempt. The user can't leave a confirmation until the last attempt has ended, after about a minute.
 * If the host needs longer, a later attempt gets its answer.
 */
const timeout = 10_000

/**
 * Returns the call that most flows use: `updateTransaction('transfer/accept')`. `more` is added to the request's body.
 */
export const updateTransaction =
  (action: string, more?: object): TransactionCall =>
  ({ transID, userID }, requestID) =>
    outcomeOf(
      request
        .put(`/server/wallet/${action}`)
        .requestID(requestID)
        .send({ transactionId: transID, userId: userID, ...more })
        .timeout(timeout),
    )
