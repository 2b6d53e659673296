import type { MessageId } from '../../../contract/MessageId'
import { useFormatMessage } from '../../locale/messages/MessagesContext'

export function DocumentTitle({ titleId }: { readonly titleId: MessageId | null }) {
  const formatMessage = useFormatMessage()
  return titleId === null ? null : (
    <title>{formatMessage('pageTitle', { title: formatMessage(titleId) })}</title>
  )
}
