import type { AccountTransaction } from '../../../contract/records'
import type { MoneyAnswer } from '../../app/services/AppEvent'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'

/** Which transaction, and whose side of it. */
export const transactionUpdateOf = ({ transID, userID }: AccountTransaction) => ({
  transactionId: transID,
  userId: userID,
})

/** Makes the call that takes a created transaction on: `updateTransaction('transfer/accept')`. */
export const updateTransaction =
  (action: string) => (baseUrl: string, update: ReturnType<typeof transactionUpdateOf>, requestID: string) =>
    outcomeOf<MoneyAnswer>(
      request.put(`${baseUrl}/server/wallet/${action}`).requestID(requestID).send(update).withCredentials(),
    )
