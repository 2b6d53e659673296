import { TRANS_TYPE } from '../../contract/enumerations.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { cancelInitiated } from './moneyCall.ts'

export const conversionsCalls: SignedInCalls = {
  'PUT /server/wallet/convert/cancel': (call) => {
    const answer = cancelInitiated(call, TRANS_TYPE.CURRENCY_CONVERSION)
    // The page reads `transaction`, the periodic scan `transactions`.
    return { ...answer, transactions: [answer.transaction] }
  },
}
