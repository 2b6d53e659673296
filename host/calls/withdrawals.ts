import { TRANS_TYPE } from '../../contract/enumerations.ts'
import { hasFunds } from '../money/movements.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { linkedBank, sendWithdrawal, startBankTransfer } from './bankTransfers.ts'
import { cancelInitiated, initiatedTransaction, moneyAnswer } from './moneyCall.ts'

const { WITHDRAWAL } = TRANS_TYPE
const feeCents = -1_00

/** Money that goes out to a linked bank. */
export const withdrawalsCalls: SignedInCalls = {
  'POST /server/wallet/withdraw': (call) =>
    startBankTransfer(call, {
      transTypeID: WITHDRAWAL,
      cents: feeCents - call.body.centsOut('amount'),
      feeCents,
    }),

  'PUT /server/wallet/withdraw/accept': (call) => {
    const withdrawal = initiatedTransaction(call, WITHDRAWAL, 'transId')
    linkedBank(call, Number(withdrawal.partnerReference))
    if (!hasFunds(call.host.records, withdrawal)) refuse('fundsUnavailable')
    const [sent = withdrawal] = sendWithdrawal(call.host, withdrawal)
    return moneyAnswer(call, sent)
  },

  'PUT /server/wallet/withdraw/cancel': (call) => {
    const [withdrawal] = cancelInitiated(call, WITHDRAWAL, 'transId')
    return withdrawal && moneyAnswer(call, withdrawal)
  },
}
