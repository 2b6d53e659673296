import Badge from '@mui/material/Badge'
import type { Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'

interface Props {
  readonly children: ReactNode
  readonly count: number
  readonly overlap?: 'circular'
}

/** Shows the number of unread messages on a picture. */
export function UnreadBadge({ children, count, overlap }: Props) {
  const formatMessage = useFormatMessage()
  const label = count > 0 && {
    role: 'img',
    // By default, the badge is hidden from screen readers.
    'aria-hidden': false,
    'aria-label': formatMessage('Unread_Messages', { num: count }),
  }
  const sx = { boxShadow: ({ palette }: Theme) => `0 0 0 2px ${palette.background.paper}`, fontWeight: 800 }
  return (
    <Badge badgeContent={count} color="secondary" overlap={overlap} slotProps={{ badge: { ...label, sx } }}>
      {children}
    </Badge>
  )
}
