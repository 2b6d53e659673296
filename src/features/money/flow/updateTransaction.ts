import type { AccountTransaction } from '../../../../contract/records'
import type { MoneyAnswer } from '../../../core/services/AppEvent'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/** Takes a created transaction on, or ends it. */
export type TransactionCall = (
  transaction: AccountTransaction,
  requestID: string,
) => Promise<Outcome<MoneyAnswer>>

/** Makes the call that most flows use: `updateTransaction('transfer/accept')`. `more` joins the body. */
export const updateTransaction =
  (action: string, more?: object): TransactionCall =>
  ({ transID, userID }, requestID) =>
    outcomeOf(
      request
        .put(`/server/wallet/${action}`)
        .requestID(requestID)
        .send({ transactionId: transID, userId: userID, ...more }),
    )
