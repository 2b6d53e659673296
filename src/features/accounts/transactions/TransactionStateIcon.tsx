import { TRANS_STATE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { CheckIcon, ClockHandsIcon, CloseIcon, ExclamationIcon } from '../../../ui/controls/icons'
import { PictureMark } from '../../../ui/controls/PictureMark'
import { transStateTextId } from './transactionTextIds'
import { waitsForUser } from './waitsForUser'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE

const lookOf = (transaction: AccountTransaction) => {
  const { transStateID } = transaction
  if (transStateID === COMPLETE) return { Icon: CheckIcon, colour: 'success.main' }
  if (waitsForUser(transaction)) return { Icon: ExclamationIcon, colour: 'info.main' }
  const isWaiting = transStateID === PENDING || transStateID === INITIATED
  return isWaiting
    ? { Icon: ClockHandsIcon, colour: 'warning.main' }
    : { Icon: CloseIcon, colour: 'text.secondary' }
}

/** Shows whether a transaction is done, in progress or waiting for the user. */
export function TransactionStateIcon({ transaction }: { readonly transaction: AccountTransaction }) {
  const title = useFormatMessage()(transStateTextId(transaction.transStateID))
  const { colour, Icon } = lookOf(transaction)
  return <PictureMark Icon={Icon} bgcolor={colour} title={title} />
}
