import { createTransaction } from '../flow/createTransaction'
import { type TransactionCall, updateTransaction } from '../flow/updateTransaction'

/** "From" is the payer, "to" is the requester. */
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
/** Sends the request to the payer. */
export const confirmRequest = updateTransaction('request-money/confirm')
export const cancelRequest = updateTransaction('request-money/cancel')
/** Moves the money. */
export const acceptRequest = updateTransaction('request-money/accept')
/** The page calls this when it opens, so that the check later works without a network. */
export const loadRejectionCheck = () => import('./validateRequestMoney')
/** `reason` may be empty. */
export const rejectRequest =
  (reason: string): TransactionCall =>
  async (...call) => {
    const { validateRejection } = await loadRejectionCheck()
    const { error, value } = validateRejection(reason)
    return error ? { kind: 'refused', error } : updateTransaction('request-money/reject', value)(...call)
  }
