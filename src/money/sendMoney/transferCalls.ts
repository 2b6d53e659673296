import type { MoneyAnswer } from '../../app/services/AppEvent'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'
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

/** Creates the transfer. No money moves before the user confirms it. */
export const initiateTransfer = (baseUrl: string, transfer: TransferRequest, requestID: string) =>
  outcomeOf<MoneyAnswer>(
    request
      .post(`${baseUrl}/server/wallet/transfer/v2`)
      .requestID(requestID)
      .send(transfer)
      .withCredentials()
      .timeout(30_000),
  )

/** Moves the money. */
export const acceptTransfer = updateTransaction('transfer/accept')
/** Ends a transfer that was not confirmed. */
export const cancelTransfer = updateTransaction('transfer/cancel')
