import { TRANS_STATE } from '../../../contract/enumerations'
import type { MoneyAnswer } from '../../core/services/AppEvent'
import { outcomeOf } from '../../core/services/outcomeOf'
import { request } from '../../core/services/request'
import { createTransaction } from '../money/flow/createTransaction'
import type { TransactionCall } from '../money/flow/updateTransaction'
import { isUSBillPay } from './isUSBillPay'

/** In ms. The host asks the company, which may answer slowly. */
const timeout = 30_000

/** `amount` is negative, because the money leaves the account. */
interface BillRequest {
  readonly amount: number
  readonly memo: string
  readonly userId: number
}

export interface MexicanBillRequest extends BillRequest {
  readonly accountID: number
  readonly currencyCode: 'MXN'
  readonly productId: number
  /** The bill's reference, or the mobile number if the product asks for one. */
  readonly billNumber: string
  readonly confirmBillNumber: string
  readonly phoneNumber: string
  readonly confirmPhoneNumber: string
  readonly accountNumber: string
  readonly confirmAccountNumber: string
}

/** The host takes the money from the active account. */
export interface USBillRequest extends BillRequest {
  readonly billerID: string
  readonly billerTypeID: number
  readonly currencyCode: 'USD'
}

export const beginMexicanBill = (bill: MexicanBillRequest, requestID: string) =>
  createTransaction(`billpay/v2/${bill.productId}/buy`, timeout)(bill, requestID)

export const beginUSBill = (bill: USBillRequest, requestID: string) =>
  createTransaction(`billpay/v2/us/${bill.userId}/pay`, timeout)(bill, requestID)

export const acceptBill: TransactionCall = async (bill, requestID) => {
  const outcome = await outcomeOf<MoneyAnswer>(
    request
      .put('/server/billpay/v2/buy/accept')
      .requestID(requestID)
      .send({
        transactionId: bill.transID,
        userId: bill.userID,
        countryCode: isUSBillPay(bill) ? 'US' : 'MX',
      })
      .timeout(timeout),
  )
  const paid = outcome.kind === 'done' && outcome.value.transaction
  if (!paid) return outcome
  // The answer may still have the state from before the payment.
  const transaction = { ...paid, transStateID: TRANS_STATE.COMPLETE }
  return { ...outcome, value: { ...outcome.value, transaction } }
}

export const cancelBill: TransactionCall = ({ transID, userID }, requestID) =>
  outcomeOf(
    request
      .delete('/server/billpay/v2/buy/cancel')
      .requestID(requestID)
      .send({ transactionId: transID, userId: userID })
      .timeout(timeout),
  )
