import { createTransaction } from '../flow/createTransaction'
import { updateTransaction } from '../flow/updateTransaction'

export interface TransferRequest {
  readonly accountID: number
  readonly amount: number
  readonly currencyCode: string
  readonly fromUserId: number
  readonly message: string
  readonly toUserHandle: string
  /** The handle again, under the name of what it is. */
  readonly toUserEmail?: string
  readonly toUserPhone?: string
  readonly toUserId: number
  /** Only from card to card. */
  readonly subType?: number
}

export const initiateTransfer = createTransaction<TransferRequest>('wallet/transfer/v2')
/** Moves the money. */
export const acceptTransfer = updateTransaction('transfer/accept')
/** Ends a transfer that was not confirmed. */
export const cancelTransfer = updateTransaction('transfer/cancel')
