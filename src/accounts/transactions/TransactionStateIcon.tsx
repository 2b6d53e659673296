import { TRANS_STATE } from '../../../contract/enumerations'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { CancelledIcon, CheckCircleIcon, ClockIcon } from '../../ui/controls/icons'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE

/** Sits on the corner of the picture, so that the text has the row's whole width. */
const cornerStyle = {
  position: 'absolute',
  right: -5,
  bottom: -5,
  borderRadius: '50%',
  bgcolor: 'background.paper',
  fontSize: 20,
} as const

export function TransactionStateIcon({ transStateID }: { readonly transStateID: number }) {
  const title = useFormatMessage()(`constants.transState.${transStateID}`)
  const common = { sx: cornerStyle, titleAccess: title }
  if (transStateID === COMPLETE) return <CheckCircleIcon color="success" {...common} />
  const isWaiting = transStateID === PENDING || transStateID === INITIATED
  return isWaiting ? <ClockIcon color="warning" {...common} /> : <CancelledIcon color="action" {...common} />
}
