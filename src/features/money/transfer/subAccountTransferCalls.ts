import { createTransaction } from '../flow/createTransaction'
import { type TransactionCall, updateTransaction } from '../flow/updateTransaction'

export interface SubAccountTransferRequest {
  readonly amount: number
  readonly currencyCode: string
  readonly fromAccount: number
  readonly toAccount: number
  readonly userId: number
}

/** Creates a transaction in each of the two accounts. */
export const initiateSubAccountTransfer = createTransaction<SubAccountTransferRequest>(
  'wallet/subaccount/transfer',
)

/** The host identifies a transfer by its paying side, whichever side the user has opened. */
const updatePayingSide = (action: string): TransactionCall => {
  const update = updateTransaction(`subaccount/transfer/${action}`)
  return (transaction, requestID) => {
    const { amount, partnerTransactionID, transID } = transaction
    const payingID = amount > 0 ? Number(partnerTransactionID) : transID
    return update({ ...transaction, transID: payingID }, requestID)
  }
}

export const acceptSubAccountTransfer = updatePayingSide('accept')
export const cancelSubAccountTransfer = updatePayingSide('cancel')
