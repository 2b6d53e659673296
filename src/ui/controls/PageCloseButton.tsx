import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from './IconButton'
import { CloseIcon } from './icons'
import { useGoBack } from './useGoBack'

export function PageCloseButton() {
  const formatMessage = useFormatMessage()
  return (
    <IconButton
      id="close"
      aria-label={formatMessage('global.Close')}
      color="inherit"
      edge="start"
      onClick={useGoBack()}
    >
      <CloseIcon />
    </IconButton>
  )
}
