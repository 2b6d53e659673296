import { createTransaction } from '../flow/createTransaction'
import { type TransactionCall, updateTransaction } from '../flow/updateTransaction'

/** "From" is who pays, "to" who asks. */
export interface MoneyRequest {
  readonly accountID: number
  readonly amount: number
  readonly currencyCode: string
  readonly fromUserHandle: string
  readonly fromUserId: number
  readonly message: string
  readonly toUserId: number
}

export const initiateRequest = createTransaction<MoneyRequest>('wallet/request-money/v2')
/** Brings the request to the payer. */
export const confirmRequest = updateTransaction('request-money/confirm')
export const cancelRequest = updateTransaction('request-money/cancel')
/** Moves the money. */
export const acceptRequest = updateTransaction('request-money/accept')
/** For the screen, so that a press needs no network to find what is wrong. */
export const loadRejectionCheck = () => import('./validateRequestMoney')
/** With a reason, if the payer gives one. */
export const rejectRequest =
  (reason: string): TransactionCall =>
  async (...call) => {
    const { validateRejection } = await loadRejectionCheck()
    const { error, value } = validateRejection(reason)
    return error ? { kind: 'refused', error } : updateTransaction('request-money/reject', value)(...call)
  }
