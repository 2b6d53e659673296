import { createTransaction } from '../flow/createTransaction'
import { updateTransaction } from '../flow/updateTransaction'

export interface TransferRequest {
  readonly accountID: number
  readonly amount: number
  readonly currencyCode: string
  readonly fromUserId: number
  readonly message: string
  readonly toUserHandle: string
  /** `toUserHandle` again, in the field for its kind. */
  readonly toUserEmail?: string
  readonly toUserPhone?: string
  readonly toUserId: number
  /** Only for transfers from card to card. */
  readonly subType?: number
}

export const initiateTransfer = createTransaction<TransferRequest>('wallet/transfer/v2')
/** Moves the money. */
export const acceptTransfer = updateTransaction('transfer/accept')
/** Cancels a transfer that is not confirmed yet. */
export const cancelTransfer = updateTransaction('transfer/cancel')
