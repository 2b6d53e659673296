import type { AccountTransaction } from '../../../../contract/records'
import type { MoneyAnswer } from '../../../core/services/AppEvent'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/** Takes a created transaction on, or ends it. */
export type TransactionCall = (
  transaction: AccountTransaction,
  requestID: string,
) => Promise<Outcome<MoneyAnswer>>

/**
 * In ms, for each attempt: a confirmation can't be left before the last one has ended, after about a minute. A slower host
 * answers the repeat.
 */
const timeout = 10_000

/** Makes the call that most flows use: `updateTransaction('transfer/accept')`. `more` joins the body. */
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
