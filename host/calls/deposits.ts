import { TRANS_TYPE } from '../../contract/enumerations.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { linkedBank, sendDeposit, startBankTransfer } from './bankTransfers.ts'
import { cancelInitiated, initiatedTransaction, moneyAnswer } from './moneyCall.ts'

const { DEPOSIT } = TRANS_TYPE

/** Money that comes in from a linked bank. It is free. */
export const depositsCalls: SignedInCalls = {
  'POST /server/wallet/deposit': (call) =>
    startBankTransfer(call, { transTypeID: DEPOSIT, cents: call.body.cents('amount') }),

  'PUT /server/wallet/deposit/accept': (call) => {
    const deposit = initiatedTransaction(call, DEPOSIT, 'transId')
    linkedBank(call, Number(deposit.partnerReference))
    const [sent = deposit] = sendDeposit(call.host, deposit)
    return moneyAnswer(call, sent)
  },

  'PUT /server/wallet/deposit/cancel': (call) => {
    const [deposit] = cancelInitiated(call, DEPOSIT, 'transId')
    return deposit && moneyAnswer(call, deposit)
  },
}
