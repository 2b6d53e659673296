import Badge from '@mui/material/Badge'
import type { ReactNode } from 'react'
import { useFormatMessage } from '../../locale/messages/MessagesContext'

interface Props {
  readonly children: ReactNode
  readonly count: number
  readonly overlap?: 'circular'
}

/** Tells on a picture how many messages wait to be read. */
export function UnreadBadge({ children, count, overlap }: Props) {
  const formatMessage = useFormatMessage()
  const label = count > 0 && { role: 'img', 'aria-label': formatMessage('Unread_Messages', { num: count }) }
  return (
    <Badge badgeContent={count} color="secondary" overlap={overlap} slotProps={{ badge: { ...label } }}>
      {children}
    </Badge>
  )
}
