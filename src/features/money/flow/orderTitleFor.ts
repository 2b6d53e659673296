import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { PageTitle } from '../../../ui/pages/PageDefinition'

const { CANCELED, CANCELED_FROM_INITIATED, COMPLETE, REJECTED } = TRANS_STATE

type Titles = Readonly<Record<number, readonly [out: MessageId, incoming: MessageId]>>

const transferTitles: Titles = {
  [COMPLETE]: ['global.Send Money Receipt', 'global.Receive Money Receipt'],
  [CANCELED]: ['global.Cancelled Transfer', 'Cancelled_Incoming_Transfer'],
  [CANCELED_FROM_INITIATED]: ['global.Cancelled Transfer', 'Cancelled_Incoming_Transfer'],
  [REJECTED]: ['global.Rejected Transfer', 'Rejected_Incoming_Transfer'],
}
const requestTitles: Titles = {
  [COMPLETE]: ['Paid_Request_Receipt', 'global.Receive Money Receipt'],
  [CANCELED]: ['Cancelled_Request_To_Pay', 'global.Cancelled Request'],
  [CANCELED_FROM_INITIATED]: ['Cancelled_Request_To_Pay', 'global.Cancelled Request'],
  [REJECTED]: ['Rejected_Request_To_Pay', 'global.Rejected Request'],
}

/** Chooses the title of a receipt by the state of its transaction. */
export const orderTitleFor =
  (defaultTitle: MessageId): PageTitle =>
  (_user, _params, transaction) => {
    if (!transaction) return 'global.Receipt'
    const titles = transaction.transTypeID === TRANS_TYPE.MONEY_REQUEST ? requestTitles : transferTitles
    const [out, incoming] = titles[transaction.transStateID] ?? [defaultTitle, defaultTitle]
    return transaction.amount < 0 ? out : incoming
  }
