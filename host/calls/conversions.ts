import { TRANS_STATE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { changeState } from '../money/movements.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { initiatedTransaction, moneyAnswer } from './moneyCall.ts'

export const conversionsCalls: SignedInCalls = {
  'PUT /server/wallet/convert/cancel': (call) => {
    const conversion = initiatedTransaction(call, TRANS_TYPE.CURRENCY_CONVERSION)
    const [own = conversion] = changeState(call.host.records, conversion, TRANS_STATE.CANCELED_FROM_INITIATED)
    const answer = moneyAnswer(call, own)
    // The page reads `transaction`, the periodic scan `transactions`.
    return { ...answer, transactions: [answer.transaction] }
  },
}
