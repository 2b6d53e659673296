import type { AccountTransaction } from '../../../contract/records'
import type { MoneyAnswer } from '../../app/services/AppEvent'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'

/** Makes the call that takes a created transaction on: `updateTransaction('transfer/accept')`. */
export const updateTransaction =
  (action: string) =>
  (baseUrl: string, { transID, userID }: AccountTransaction, requestID: string) =>
    outcomeOf<MoneyAnswer>(
      request
        .put(`${baseUrl}/server/wallet/${action}`)
        .requestID(requestID)
        .send({ transactionId: transID, userId: userID })
        .withCredentials(),
    )
