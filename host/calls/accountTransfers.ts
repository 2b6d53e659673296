/** Transfers between two accounts of the same user. Every answer has both sides, the paying account first. */

import { SUB_ACCOUNT_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { isAccountApproved } from '../../contract/isAccountApproved.ts'
import { hasFunds, sidesBetween, startAccountTransfer } from '../money/movements.ts'
import { alertTo } from '../outbox/Outbox.ts'
import type { Records } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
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

const { ACCOUNT_TRANSFER, TRANSFER } = TRANS_TYPE

/**
 * The account's name as the client shows it. The primary account and the debit-card account have fixed names, the
 * others have the names that their owner has chosen.
 */
const accountNameOf = ({ accounts }: Records, accountID: number) => {
  // An unknown account gets an empty name instead of an error.
  const { accountName = '', accountTypeID } = accounts.get(accountID) ?? {}
  return accountTypeID === SUB_ACCOUNT_TYPE.PRIMARY || accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD
    ? ({ textID: `constants_subAccountType_${accountTypeID}` } as const)
    : accountName
}

export const accountTransfersCalls: SignedInCalls = {
  'POST /server/wallet/subaccount/transfer': (call) => {
    const { body, host } = call
    // Both accounts must belong to the user, which is why money can't go to another person through
    // this call.
    const from = usableAccount(call, 'fromAccount')
    const to = usableAccount(call, 'toAccount')
    const transfer = { from, to, cents: body.cents('amount'), currencyCode: body.text('currencyCode') }
    requireVerified(call)
    // Compares the records themselves, so ownAccount must give the same object for the same
    // number.
    if (from === to) refuse('isSameAccount')
    // Only the receiving side is checked here. A card that pays in another currency is stopped by
    // the check for funds.
    if (to.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD && transfer.currencyCode !== 'USD') {
      refuse('incompatibleCurrency')
    }
    // The transfer holds a positive amount, but the paying side loses it: 12.34 is checked as
    // -1234 cents.
    if (!hasFunds(host.records, { ...transfer, accountID: from.accountID, cents: -transfer.cents })) {
      refuse('fundsUnavailable')
    }
    requireWithinLimits(call, ...sidesBetween(transfer, ACCOUNT_TRANSFER))
    // Comes after all the checks, so a refused transfer is never stored.
    return shownMoney(host.records, startAccountTransfer(host.records, transfer))
  },

  'PUT /server/wallet/subaccount/transfer/accept': (call) => {
    const { outbox, records } = call.host
    // Handed to acceptInTime as a function, so nothing is mailed from here directly. The
    // partnerReference of the paying side holds the number of the receiving account.
    const mailAbout = (paid: StoredTransaction) =>
      alertTo(outbox, call.user, TRANSFER, 'SubAccount_Transfer', {
        amount: paid,
        fromAccountName: accountNameOf(records, paid.accountID),
        toAccountName: accountNameOf(records, Number(paid.partnerReference)),
      })
    return shownMoney(records, acceptInTime(call, ACCOUNT_TRANSFER, mailAbout))
  },

  'PUT /server/wallet/subaccount/transfer/cancel': (call) =>
    shownMoney(call.host.records, cancelInitiated(call, ACCOUNT_TRANSFER)),
}

/**
 * An account that isn't approved is refused with the field in the key, such as
 * "fromAccountInvalid".
 */
const usableAccount = (call: SignedInCall, field: 'fromAccount' | 'toAccount') => {
  const account = ownAccount(call, call.body.integer(field))
  return isAccountApproved(account) ? account : refuse(`${field}Invalid`)
}
