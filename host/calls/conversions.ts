import { TRANS_TYPE } from '../../contract/enumerations.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { cancelInitiated, shownMoney } from './moneyCall.ts'

export const conversionsCalls: SignedInCalls = {
  'PUT /server/wallet/convert/cancel': (call) => {
    const money = shownMoney(call.host.records, cancelInitiated(call, TRANS_TYPE.CURRENCY_CONVERSION))
    // The page reads `transaction`, the periodic scan `transactions`.
    return { ...money, transaction: money.transactions[0] }
  },
}
