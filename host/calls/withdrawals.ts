/** Withdrawals to a linked bank, or in cash at a partner's counter. */

import { TRANS_TYPE } from '../../contract/enumerations.ts'
import { fees } from '../../contract/terms.ts'
import { hasFunds } from '../money/movements.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import { linkedBank, startBankTransfer } from './bankTransfers.ts'
import { isAtCounter, sendPickUp, startPickUp } from './cashCounters.ts'
import { sendWithdrawal } from './cashTransfers.ts'
import { cancelInitiated, initiatedTransaction, moneyAnswer, requireWithinLimits } from './moneyCall.ts'

const { WITHDRAWAL } = TRANS_TYPE
const feeCents = -fees.bankWithdrawal

const sendToBank = (call: SignedInCall, withdrawal: StoredTransaction) => {
  linkedBank(call, Number(withdrawal.partnerReference))
  if (!hasFunds(call.host.records, withdrawal)) refuse('fundsUnavailable')
  requireWithinLimits(call, withdrawal)
  return sendWithdrawal(call.host, withdrawal)
}

export const withdrawalsCalls: SignedInCalls = {
  'POST /server/wallet/withdraw': (call) =>
    call.body.has('partner')
      ? startPickUp(call)
      : startBankTransfer(call, {
          transTypeID: WITHDRAWAL,
          cents: feeCents - call.body.centsOut('amount'),
          feeCents,
        }),

  'PUT /server/wallet/withdraw/accept': (call) => {
    const withdrawal = initiatedTransaction(call, WITHDRAWAL, 'transId')
    const [sent = withdrawal] = (isAtCounter(withdrawal) ? sendPickUp : sendToBank)(call, withdrawal)
    return moneyAnswer(call, sent)
  },

  'PUT /server/wallet/withdraw/cancel': (call) => {
    const [withdrawal] = cancelInitiated(call, WITHDRAWAL, 'transId')
    return withdrawal && moneyAnswer(call, withdrawal)
  },
}
