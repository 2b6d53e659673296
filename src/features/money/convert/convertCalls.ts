import { createTransaction } from '../flow/createTransaction'
import { updateTransaction } from '../flow/updateTransaction'

export interface ConvertRequest {
  readonly accountID: number
  readonly amount: number
  readonly fromCurrencyCode: string
  readonly toCurrencyCode: string
  readonly userId: number
}

/** Gets a rate, which is valid for five minutes. */
export const initiateConversion = createTransaction<ConvertRequest>('wallet/convert')
export const acceptConversion = updateTransaction('convert/accept')
export const cancelConversion = updateTransaction('convert/cancel')
