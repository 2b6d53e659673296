import { shell } from '../../core/services/shell'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from '../../ui/controls/IconButton'
import { PrintIcon } from '../../ui/controls/icons'

const print = () => {
  if (shell) void shell.print()
  else window.print()
}

export const PrintIconButton = () => {
  const formatMessage = useFormatMessage()
  return (
    <IconButton aria-label={formatMessage('global.Print')} color="inherit" onClick={print}>
      <PrintIcon />
    </IconButton>
  )
}
