import { TRANS_STATE } from '../../../contract/enumerations'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { CheckIcon, ClockHandsIcon, CloseIcon } from '../../ui/controls/icons'
import { PictureMark } from '../../ui/controls/PictureMark'
import { transStateTextId } from './transactionTextIds'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE

const lookOf = (transStateID: number) => {
  if (transStateID === COMPLETE) return { Icon: CheckIcon, colour: 'success.main' }
  const isWaiting = transStateID === PENDING || transStateID === INITIATED
  return isWaiting
    ? { Icon: ClockHandsIcon, colour: 'warning.main' }
    : { Icon: CloseIcon, colour: 'text.secondary' }
}

export function TransactionStateIcon({ transStateID }: { readonly transStateID: number }) {
  const title = useFormatMessage()(transStateTextId(transStateID))
  const { colour, Icon } = lookOf(transStateID)
  return <PictureMark Icon={Icon} bgcolor={colour} title={title} />
}
