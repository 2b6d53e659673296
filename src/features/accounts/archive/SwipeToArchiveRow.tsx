import Box from '@mui/material/Box'
import { type ReactNode, useEffect, useId, useRef, useState } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButton } from '../../../ui/controls/IconButton'
import { ArchiveIcon } from '../../../ui/controls/icons'
import { SwipeAway } from '../../../ui/layout/SwipeAway'
import { openingTime } from '../../../ui/layout/theme'
import { useArchiveTransaction } from './useArchiveTransaction'

interface Props {
  readonly children: ReactNode
  readonly transaction: AccountTransaction
}

/**
 * The button is visible under a mouse and when it has the keyboard's focus. On a touch screen the user swipes instead.
 * Screen readers always find the button.
 */
const rowStyle = {
  position: 'relative',
  '& > button': {
    position: 'absolute',
    top: '50%',
    right: 8,
    translate: '0 -50%',
    bgcolor: 'background.paper',
    '&:hover': { bgcolor: 'background.default' },
    '&:not(:focus-visible)': { clipPath: 'inset(50%)' },
  },
  '@media (hover: hover)': { '&:hover > button': { clipPath: 'none' } },
} as const

/** When a row was last archived. The next row then moves to its place, below the mouse. */
let archivedAt = 0

/** A row that the user can archive by a swipe or a button. It stays collapsed in its place, and Undo expands it. */
export function SwipeToArchiveRow({ children, transaction }: Props) {
  const archive = useArchiveTransaction()
  const formatMessage = useFormatMessage()
  const contentId = useId()
  const button = useRef<HTMLButtonElement>(null)
  const wasPressed = useRef(false)
  const [isBusy, setBusy] = useState(false)
  const isArchived = transaction.archived === 1
  // The row stays swiped away until the cache has the change. Otherwise it would slide back for a moment.
  if (isBusy && isArchived) setBusy(false)

  // After an Undo by keyboard, the focus returns to the button, unless the user has moved on from the page's title.
  useEffect(() => {
    if (isArchived || !wasPressed.current || !document.activeElement?.matches('body, [tabindex="-1"]')) return
    wasPressed.current = false
    button.current?.focus()
  }, [isArchived])

  const handleArchive = async (isPressed: boolean) => {
    if (isBusy || (isPressed && performance.now() - archivedAt < openingTime)) return
    wasPressed.current = isPressed
    setBusy(true)
    const isDone = await archive(transaction, isPressed)
    if (isDone) archivedAt = performance.now()
    else setBusy(false)
  }
  return (
    <SwipeAway
      icon={<ArchiveIcon />}
      isBusy={isBusy}
      isCollapsed={isArchived}
      onSwipeAway={() => void handleArchive(false)}
    >
      <Box sx={rowStyle}>
        <div id={contentId}>{children}</div>
        <IconButton
          ref={button}
          aria-describedby={contentId}
          aria-label={formatMessage('global.Archive')}
          onClick={() => void handleArchive(true)}
        >
          <ArchiveIcon />
        </IconButton>
      </Box>
    </SwipeAway>
  )
}
