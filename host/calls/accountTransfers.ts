import { SUB_ACCOUNT_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { isAccountApproved } from '../../contract/isAccountApproved.ts'
import { hasFunds, sidesBetween, startAccountTransfer } from '../money/movements.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import {
  acceptInTime,
  cancelInitiated,
  ownAccount,
  requireVerified,
  requireWithinLimits,
  shownMoney,
} from './moneyCall.ts'

const { ACCOUNT_TRANSFER } = TRANS_TYPE

/** Money between two accounts of one user. Every answer has both sides, the paying one first. */
export const accountTransfersCalls: SignedInCalls = {
  'POST /server/wallet/subaccount/transfer': (call) => {
    const { body, host } = call
    const from = usableAccount(call, 'fromAccount')
    const to = usableAccount(call, 'toAccount')
    const transfer = { from, to, cents: body.cents('amount'), currencyCode: body.text('currencyCode') }
    requireVerified(call)
    if (from === to) refuse('isSameAccount')
    if (to.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD && transfer.currencyCode !== 'USD') {
      refuse('incompatibleCurrency')
    }
    if (!hasFunds(host.records, { ...transfer, accountID: from.accountID, cents: -transfer.cents })) {
      refuse('fundsUnavailable')
    }
    requireWithinLimits(call, ...sidesBetween(transfer, ACCOUNT_TRANSFER))
    return shownMoney(host.records, startAccountTransfer(host.records, transfer))
  },

  'PUT /server/wallet/subaccount/transfer/accept': (call) =>
    shownMoney(call.host.records, acceptInTime(call, ACCOUNT_TRANSFER)),

  'PUT /server/wallet/subaccount/transfer/cancel': (call) =>
    shownMoney(call.host.records, cancelInitiated(call, ACCOUNT_TRANSFER)),
}

const usableAccount = (call: SignedInCall, field: 'fromAccount' | 'toAccount') => {
  const account = ownAccount(call, call.body.integer(field))
  return isAccountApproved(account) ? account : refuse(`${field}Invalid`)
}
