import { useContext } from 'react'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from './IconButton'
import { MenuIcon } from './icons'
import { MenuContext } from './MenuContext'

export function MenuButton() {
  const formatMessage = useFormatMessage()
  return (
    <IconButton
      aria-label={formatMessage('global.Menu')}
      color="inherit"
      edge="end"
      onClick={useContext(MenuContext)}
    >
      <MenuIcon />
    </IconButton>
  )
}
