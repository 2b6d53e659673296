import Popover from '@mui/material/Popover'
import { type ReactNode, useId, useState } from 'react'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { useIgnoreQuickPresses } from '../pages/ignoreQuickPresses'
import { useWayBack } from '../pages/useWayBack'
import { IconButton } from './IconButton'
import { InfoIcon } from './icons'

/** Shows an explanation after a tap, a click or Enter. A tooltip would need a mouse, which phones don't have. */
export function InfoButton({ children }: { readonly children: ReactNode }) {
  const formatMessage = useFormatMessage()
  const [anchor, setAnchor] = useState<Element | null>(null)
  const id = useId()
  const close = () => setAnchor(null)
  useWayBack(anchor !== null, close)
  useIgnoreQuickPresses(anchor !== null)
  return (
    <>
      <IconButton
        aria-expanded={anchor !== null}
        aria-label={formatMessage('More_Information')}
        onClick={(event) => setAnchor(event.currentTarget)}
      >
        <InfoIcon />
      </IconButton>
      <Popover
        anchorEl={anchor}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'center' }}
        onClose={close}
        open={anchor !== null}
        slotProps={{
          paper: {
            role: 'dialog',
            'aria-describedby': id,
            'aria-label': formatMessage('More_Information'),
            sx: { maxWidth: 280, p: 2 },
          },
        }}
        transformOrigin={{ vertical: 'top', horizontal: 'center' }}
      >
        <div id={id}>{children}</div>
      </Popover>
    </>
  )
}
