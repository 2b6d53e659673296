import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from './IconButton'
import { BackIcon } from './icons'
import { useGoBack } from './useGoBack'

export function PageBackButton() {
  const formatMessage = useFormatMessage()
  return (
    <IconButton
      id="back"
      aria-label={formatMessage('global.Back')}
      color="inherit"
      edge="start"
      onClick={useGoBack()}
    >
      <BackIcon />
    </IconButton>
  )
}
