/** Finds and saves companies in the United States, so that the user can pay their bills. */

import { BILLER_TYPE, type USVendor } from '../../contract/billPay.ts'
import { SUB_ACCOUNT_TYPE } from '../../contract/enumerations.ts'
import { serverError } from '../../contract/ValidatedError.ts'
import { billerDirectory } from '../seed/billerDirectory.ts'
import { Refusal, refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import { requireVerified } from './moneyCall.ts'

/** Companies that cause an error when a user searches for them or adds them. The README of the host lists them. */
const breaksDirectory = ['Tumbleweed Gas']
const outOfOrder = ['Armadillo Insurance']
const cardsOnly = ['Pecan Grove Auto Loans']
/** An account number is at least this long. */
const shortestNumber = 4

/** Bills group the digits in different ways. */
const ungrouped = (accountNumber: string) => accountNumber.replace(/[ -]/g, '').toLowerCase()

/** Saves a company for the user. Refuses one that the user already has with the same account number. */
const save = (
  { host: { records }, user }: SignedInCall,
  vendor: Omit<USVendor, 'billerID'>,
  duplicateKey: string,
): USVendor => {
  const saved = records.savedBillers.get(user.id) ?? []
  const isSaved = saved.some(
    ({ accountNo, billerName }) =>
      billerName.toLowerCase() === vendor.billerName.toLowerCase() &&
      ungrouped(accountNo) === ungrouped(vendor.accountNo),
  )
  if (isSaved) refuse(duplicateKey)
  const added = { billerID: String(records.newID()).padStart(7, '0'), ...vendor }
  records.savedBillers.set(user.id, [...saved, added])
  return added
}

const needed = ({ body }: SignedInCall, name: string, pattern: RegExp) => {
  const text = body.text(name)
  return pattern.test(text) ? text : refuseAs([name], { type: 'string.pattern.base' })
}

export const billersCalls: SignedInCalls = {
  'GET /server/billpay/v2/us/:userID/searchVendor': ({ query }) => {
    const name = query.text('vendorName').toLowerCase()
    const state = query.text('vendorState')
    const isNumber = ungrouped(query.text('vendorAccountNumber')).length >= shortestNumber
    const searchResult = billerDirectory.filter(
      (biller) =>
        isNumber && biller.biller_state === state && biller.biller_name.toLowerCase().includes(name),
    )
    if (searchResult.some(({ biller_name }) => breaksDirectory.includes(biller_name))) refuse('serverError')
    if (searchResult.length === 0) throw new Refusal(serverError, 400, { searchResult: 'not found' })
    return { searchResult }
  },

  'POST /server/billpay/v2/us/:userID/addVendor': (call) => {
    const { host, user } = call
    requireVerified(call)
    const accountNo = needed(call, 'billerAccountNo', /^\d{1,20}$/)
    const rppsBillerId = needed(call, 'billerID', /^\d{1,20}$/)
    const biller =
      billerDirectory.find(({ rpps_biller_id: id }) => id === rppsBillerId) ?? refuse('noVendorSelected')
    const { biller_name: billerName, biller_state: state } = biller
    if (outOfOrder.includes(billerName)) refuse('thirdPartyOutage')
    const hasCard = host.records
      .accountsOf(user.id)
      .some(({ accountTypeID }) => accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD)
    if (cardsOnly.includes(billerName) && !hasCard) refuse('noDebitBillPayAccount')
    const vendor = { accountNo, billerName, billerType: BILLER_TYPE.ELECTRONIC, rppsBillerId, state }
    return { addVendorResult: 'success', vendor: save(call, vendor, 'vendorExistedInList') }
  },

  'POST /server/billpay/v2/addPaperBiller': (call) => {
    requireVerified(call)
    // The check shows the sender's address, which must be in the United States.
    if (call.user.address.countryCode !== 'US') refuse('userInvalidAddress')
    needed(call, 'vendorAddress', /^[a-z\d# -]{1,80}$/i)
    needed(call, 'vendorCity', /^[a-z\d' -]{1,60}$/i)
    needed(call, 'vendorZip', /^[a-z\d-]+$/i)
    needed(call, 'vendorPhoneNumber', /^\d{10}$/)
    const vendor = {
      accountNo: needed(call, 'vendorAccountNumber', /^[a-z\d -]+$/i),
      billerName: needed(call, 'vendorName', /^.{1,50}$/),
      billerType: BILLER_TYPE.BY_CHECK,
      state: needed(call, 'vendorState', /^[A-Z]{2}$/),
    }
    return { paperBiller: save(call, vendor, 'duplicatePaperVendor') }
  },
}
