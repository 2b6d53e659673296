import { TRANS_STATE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { PageTitle } from '../../../ui/pages/PageDefinition'

const titles: Readonly<Record<number, readonly [out: MessageId, incoming: MessageId]>> = {
  [TRANS_STATE.COMPLETE]: ['global.Send Money Receipt', 'global.Receive Money Receipt'],
  [TRANS_STATE.CANCELED]: ['global.Cancelled Transfer', 'global.Cancelled Request'],
  [TRANS_STATE.CANCELED_FROM_INITIATED]: ['global.Cancelled Transfer', 'global.Cancelled Request'],
  [TRANS_STATE.REJECTED]: ['global.Rejected Transfer', 'global.Rejected Request'],
}

/** Chooses the title of a receipt by the state of its transaction. */
export const orderTitleFor =
  (defaultTitle: MessageId): PageTitle =>
  (_user, _params, transaction) => {
    if (!transaction) return 'global.Receipt'
    const [out, incoming] = titles[transaction.transStateID] ?? [defaultTitle, defaultTitle]
    return transaction.amount < 0 ? out : incoming
  }
