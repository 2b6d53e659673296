import { useContext } from 'react'
import { MenuContext } from '../../app/contexts/MenuContext'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from './IconButton'
import { MenuIcon } from './icons'

/** Opens the navigation drawer from a page's app bar. */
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
