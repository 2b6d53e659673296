import { TRANS_STATE } from '../../../contract/enumerations'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { CancelledIcon, CheckCircleIcon, ClockIcon } from '../../ui/controls/icons'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE

export function TransactionStateIcon({ transStateID }: { readonly transStateID: number }) {
  const title = useFormatMessage()(`constants.transState.${transStateID}`)
  const common = { sx: { flexShrink: 0, mt: 0.5, fontSize: 18 }, titleAccess: title }
  if (transStateID === COMPLETE) return <CheckCircleIcon color="success" {...common} />
  const isWaiting = transStateID === PENDING || transStateID === INITIATED
  return isWaiting ? <ClockIcon color="warning" {...common} /> : <CancelledIcon color="action" {...common} />
}
