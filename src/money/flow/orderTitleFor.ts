import { TRANS_STATE } from '../../../contract/enumerations'
import type { User } from '../../../contract/records'
import type { RouteParams } from '../../ui/pages/PageDefinition'

const titles: Readonly<Record<number, readonly [out: string, incoming: string]>> = {
  [TRANS_STATE.COMPLETE]: ['global.Send Money Receipt', 'global.Receive Money Receipt'],
  [TRANS_STATE.CANCELED]: ['global.Cancelled Transfer', 'global.Cancelled Request'],
  [TRANS_STATE.CANCELED_FROM_INITIATED]: ['global.Cancelled Transfer', 'global.Cancelled Request'],
  [TRANS_STATE.REJECTED]: ['global.Rejected Transfer', 'global.Rejected Request'],
}

/** Names a receipt after what became of the transaction. */
export const orderTitleFor =
  (defaultTitle: string, notFoundTitle = defaultTitle) =>
  ({ activeAccount }: User, { transID }: RouteParams) => {
    const transaction = activeAccount.transactions.find((one) => one.transID === Number(transID))
    if (!transaction) return notFoundTitle
    const [out, incoming] = titles[transaction.transStateID] ?? [defaultTitle, defaultTitle]
    return transaction.amount < 0 ? out : incoming
  }
