/** Deposits from a linked bank, which are free, or in cash at a partner's counter. */

import { TRANS_TYPE } from '../../contract/enumerations.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { linkedBank, startBankTransfer } from './bankTransfers.ts'
import { awaitHandIn, isAtCounter, startHandIn } from './cashCounters.ts'
import { sendDeposit } from './cashTransfers.ts'
import { cancelInitiated, initiatedTransaction, moneyAnswer, requireWithinLimits } from './moneyCall.ts'

const { DEPOSIT } = TRANS_TYPE

export const depositsCalls: SignedInCalls = {
  'POST /server/wallet/deposit': (call) =>
    call.body.has('partner')
      ? startHandIn(call)
      : startBankTransfer(call, { transTypeID: DEPOSIT, cents: call.body.cents('amount') }),

  'PUT /server/wallet/deposit/accept': (call) => {
    const deposit = initiatedTransaction(call, DEPOSIT, 'transId')
    if (!isAtCounter(deposit)) linkedBank(call, Number(deposit.partnerReference))
    requireWithinLimits(call, deposit)
    const [sent = deposit] = (isAtCounter(deposit) ? awaitHandIn : sendDeposit)(call.host, deposit)
    return moneyAnswer(call, sent)
  },

  'PUT /server/wallet/deposit/cancel': (call) => {
    const [deposit] = cancelInitiated(call, DEPOSIT, 'transId')
    return deposit && moneyAnswer(call, deposit)
  },
}
