/** Pays bills to companies in Mexico and the United States. The README of the host says how each company reacts. */

import { setTimeout as wait } from 'node:timers/promises'
import {
  BILLER_REQUIRED_DATA,
  BILLER_TYPE,
  type BillPayProduct,
  type PaidProduct,
} from '../../contract/billPay.ts'
import { SUB_ACCOUNT_TYPE, TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { fees, limits } from '../../contract/terms.ts'
import type { ErrorContext } from '../../contract/ValidatedError.ts'
import { limitPassedBy } from '../money/limits.ts'
import { costOf, hasFunds, moveMoney, primaryAccountOf } from '../money/movements.ts'
import { alertTo } from '../outbox/Outbox.ts'
import type { AccountRecord } from '../records/Records.ts'
import type { StoredTransaction, TransactionDraft } from '../records/Transactions.ts'
import { mexicanProducts, mexicanReference } from '../seed/billers.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import {
  announce,
  cancelInitiated,
  initiatedTransaction,
  moneyAnswer,
  ownAccount,
  refuseAndEnd,
  requireVerified,
  requireWithinLimits,
} from './moneyCall.ts'

const { BILL_PAY, TRANSFER } = TRANS_TYPE

/** Companies that react to a payment in a special way. */
const slow = ['Sistema de Agua Río Hondo']
const outOfOrder = ['Gas La Lumbre']
/**
 * Answers with the same key as a company that is out of order, but adds staleVendor.
 */
const closed = ['Ropa por Catálogo Amapola']
/** The number of a bill is at least this long. */
const shortestReference = 6

/**
 * Pesos and dollars have separate daily limits, in cents.
 */
const mostCentsInADay: Readonly<Record<string, number>> = {
  MXN: limits.mostForMexicanBillsPerDay,
  USD: limits.mostForBillsPerDay,
}
/**
 * In milliseconds. The window slides with the clock and doesn't restart at midnight.
 */
const day = 86_400_000

/**
 * The fields shared by a new draft and a stored transaction, so that the day limit can be checked
 * both at the start and at acceptance.
 */
type Bill = Pick<StoredTransaction, 'accountID' | 'cents' | 'currencyCode' | 'userID'>

/** The bills that the user has paid in the last 24 hours. */
const paidToday = ({ host: { records }, user }: SignedInCall) =>
  records
    .transactionsOf(user.id)
    .filter(
      ({ transStateID, transTypeID, updateDate }) =>
        transTypeID === BILL_PAY && transStateID === TRANS_STATE.COMPLETE && Date.now() - updateDate < day,
    )

const isAboveDayLimit = (call: SignedInCall, { cents, currencyCode }: Bill) => {
  const paid = paidToday(call).filter((bill) => bill.currencyCode === currencyCode)
  // Payments have negative cents, so subtracting them adds up what was spent. With -3000 paid and
  // a new bill of -2000, the sum is 2000 + 3000 = 5000. Reaching the limit exactly is allowed. A
  // currency without a limit gets 0, which refuses any payment.
  return paid.reduce((sum, bill) => sum - bill.cents, -cents) > (mostCentsInADay[currencyCode] ?? 0)
}

/**
 * Shared by both countries. It records the order without moving money; that waits for the accept
 * call, which repeats the checks on funds and limits.
 */
const start = (
  call: SignedInCall,
  { accountID, accountTypeID }: AccountRecord,
  order: Omit<TransactionDraft, 'accountID' | 'transTypeID' | 'userID'>,
) => {
  const { host, user } = call
  requireVerified(call)
  const draft = { ...order, accountID, transTypeID: BILL_PAY, userID: user.id }
  if (isAboveDayLimit(call, draft)) refuse('above24HourLimit')
  if (!hasFunds(host.records, draft)) {
    // The debit card wording can only arise for bills in the United States, because the Mexican
    // call refuses such accounts beforehand.
    refuse(accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD ? 'fundsUnavailableDebit' : 'fundsUnavailable')
  }
  requireWithinLimits(call, draft)
  return moneyAnswer(call, host.records.transactions.add(draft, Date.now()))
}

/** The number of the bill or phone, which the user has typed twice. */
const namedReference = ({ body }: SignedInCall, { requiredData }: BillPayProduct) => {
  const number = body.text('billNumber')
  const isMobile = requiredData === BILLER_REQUIRED_DATA.MOBILE
  // A mobile number needs exactly ten digits. For other bills only the match is checked here; the
  // minimum length is left to askCompany.
  const isWrong = body.text('confirmBillNumber') !== number || (isMobile && !/^\d{10}$/.test(number))
  if (isWrong) refuse('invalidPhoneOrReference')
  return number
}

/** The product and the bill or phone number of a payment in Mexico. Null for a bill in the United States. */
const mexicanBillOf = ({ currencyCode, partnerReference }: StoredTransaction) => {
  if (currencyCode !== 'MXN') return null
  // The reference is JSON whose quotes may be stored as HTML entities, which would break the
  // parser. An empty or absent one becomes an empty object, giving empty data and no product.
  const reference = partnerReference?.replaceAll('&quot;', '"') || '{}'
  const { data = '', productID }: Partial<PaidProduct> = JSON.parse(reference)
  return { data, product: mexicanProducts.find((one) => one.productID === productID) }
}

/** The last checks before the money moves, including the company's answer. A refusal ends the payment. */
const askCompany = (call: SignedInCall, bill: StoredTransaction) => {
  const { host } = call
  // Unlike a plain refusal, this also cancels the stored payment, so the user has to start again.
  const end = (key: string, context?: ErrorContext) =>
    refuseAndEnd(call, bill, key, TRANS_STATE.CANCELED_FROM_INITIATED, context)
  if (!hasFunds(host.records, bill)) end('fundsUnavailable')
  // Checked again because other payments may have completed since this one was started.
  if (isAboveDayLimit(call, bill) || limitPassedBy(host.records, bill)) end('aboveMaxAmount')
  if (host.trouble.billerError) end(host.trouble.billerError)
  // Compares with completed payments of the last 24 hours. For a bill in the United States the
  // reference is the biller's id, so the same total to the same company counts as a duplicate.
  const isAgain = paidToday(call).some(
    ({ cents, partnerReference }) => cents === bill.cents && partnerReference === bill.partnerReference,
  )
  if (isAgain) end('duplicateTransactionFailure')

  const mexican = mexicanBillOf(bill)
  // Bills in the United States have passed all checks at this point.
  if (!mexican) return
  const { data, product } = mexican
  if (data.length < shortestReference) end('minimumReferenceNumber')
  if (outOfOrder.includes(product?.service ?? '')) end('thirdPartyOutage')
  // A product that is no longer in the catalogue is treated like a closed company.
  if (!product || closed.includes(product.service)) end('thirdPartyOutage', { staleVendor: true })
}

export const billPaymentsCalls: SignedInCalls = {
  'POST /server/billpay/v2/:productId/buy': (call) => {
    const { body, path } = call
    const account = ownAccount(call, body.integer('accountID'))
    if (account.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD) refuse('invalidAccountType')
    const productID = path.integer('productId')
    const product = mexicanProducts.find((one) => one.productID === productID) ?? refuse('invalidProductID')
    const cents = body.centsOut('amount')
    // Rounding removes floating-point error: 19.99 * 100 gives 1998.9999999999998, which would
    // never equal 1999 cents.
    const price = Math.round(product.amount * 100)
    // The price is a minimum where the user may choose the amount, and otherwise must match
    // exactly.
    if (product.allowUserAmount ? cents < price : cents !== price) refuse('invalidAmount')
    return start(call, account, {
      cents: -cents,
      currencyCode: 'MXN',
      description: product.service,
      partnerReference: mexicanReference(product, namedReference(call, product)),
    })
  },

  'POST /server/billpay/v2/us/:userID/pay': (call) => {
    const { body, host, session, user } = call
    const saved = host.records.savedBillers.get(user.id) ?? []
    const biller = saved.find(({ billerID }) => billerID === body.text('billerID')) ?? refuse('billerID')
    if (body.integer('billerTypeID') !== biller.billerType) refuse('billerID')
    const cents = body.centsOut('amount')
    // Applies to the bill alone, without the fee for a check. The daily limit in start counts
    // both.
    if (cents > limits.mostForBill) refuse('aboveMaxAmount')
    const isByCheck = biller.billerType === BILLER_TYPE.BY_CHECK
    // Negative like the amount: with a fee of 150, a bill of 5000 is stored as -5150 cents.
    const feeCents = isByCheck ? -fees.paperCheck : 0
    // The request names no account. The user pays from the account on the screen.
    const accountID = session.accountID || primaryAccountOf(host.records, user.id).accountID
    return start(call, ownAccount(call, accountID), {
      cents: feeCents - cents,
      feeCents,
      currencyCode: 'USD',
      description: biller.billerName,
      partnerReference: biller.billerID,
      partnerResponseMessage: body.optionalText('memo') || null,
      transSubTypeID: isByCheck ? TRANS_SUB_TYPE.US_BILL_BY_CHECK : TRANS_SUB_TYPE.US_BILL,
    })
  },

  'PUT /server/billpay/v2/buy/accept': async (call) => {
    // This first read only tells whether to wait. Its result isn't used for the payment.
    const mexican = mexicanBillOf(initiatedTransaction(call, BILL_PAY))
    if (slow.includes(mexican?.product?.service ?? '')) await wait(12_000)
    // The payment may have changed while we waited.
    const bill = initiatedTransaction(call, BILL_PAY)
    // Must come before moveMoney, since a refusal here ends the call with the money still in the
    // account.
    askCompany(call, bill)
    const [paid = bill] = moveMoney(call.host.records, bill)
    announce(call.host, [paid])
    alertTo(call.host.outbox, call.user, TRANSFER, 'Bill_Pay_Confirmation', {
      ...costOf(paid),
      vendorName: paid.description,
    })
    return moneyAnswer(call, paid)
  },

  'DELETE /server/billpay/v2/buy/cancel': (call) => {
    const [bill] = cancelInitiated(call, BILL_PAY)
    // If nothing was cancelled, there is no transaction to show and the answer is undefined.
    return bill && moneyAnswer(call, bill)
  },
}
