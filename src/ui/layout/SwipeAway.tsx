import Box from '@mui/material/Box'
import Collapse from '@mui/material/Collapse'
import { type PointerEvent, type ReactNode, useRef, useState } from 'react'
import { DelayedSpinner } from '../controls/DelayedSpinner'

interface Props {
  readonly children: ReactNode
  /** Shown behind the row while that is swiped. */
  readonly icon: ReactNode
  /** The action is running. The row stays aside, and slides back if the action fails. */
  readonly isBusy: boolean
  /** The action is done, and the row disappears. */
  readonly isCollapsed: boolean
  readonly onSwipeAway: () => void
}

/** Shorter movements are taps. */
const slackPx = 10
/** The user must move the row further than this part of its width. */
const threshold = 0.35

/**
 * A row that the user can swipe away to either side. Offer the same action as a button too, for users who can't swipe.
 */
export function SwipeAway({ children, icon, isBusy, isCollapsed, onSwipeAway }: Props) {
  const start = useRef<{ x: number; y: number } | null>(null)
  const hasMoved = useRef(false)
  const [shift, setShift] = useState(0)
  const [side, setSide] = useState<1 | -1>(1)
  const isAway = isBusy || isCollapsed
  const isDragged = shift !== 0

  const handleDown = (event: PointerEvent) => {
    hasMoved.current = false
    if (!isAway && event.isPrimary) start.current = { x: event.clientX, y: event.clientY }
  }
  const handleMove = (event: PointerEvent) => {
    if (!start.current) return
    const across = event.clientX - start.current.x
    if (!hasMoved.current) {
      if (Math.abs(event.clientY - start.current.y) > slackPx) start.current = null
      if (!start.current || Math.abs(across) < slackPx) return
      hasMoved.current = true
      event.currentTarget.setPointerCapture(event.pointerId)
    }
    setShift(across)
    setSide(across > 0 ? 1 : -1)
  }
  const handleEnd = (event: PointerEvent) => {
    start.current = null
    setShift(0)
    const isFarEnough = Math.abs(shift) > event.currentTarget.clientWidth * threshold
    if (event.type === 'pointerup' && isFarEnough) onSwipeAway()
  }

  return (
    <Collapse in={!isCollapsed}>
      <Box sx={{ position: 'relative', overflow: 'hidden' }}>
        {(isDragged || isAway) && (
          <Box
            sx={{
              position: 'absolute',
              inset: 0,
              display: 'flex',
              alignItems: 'center',
              justifyContent: side > 0 ? 'start' : 'end',
              gap: 2,
              px: 3,
              color: 'success.contrastText',
              bgcolor: 'success.main',
            }}
          >
            {icon}
            <DelayedSpinner color="inherit" loading={isBusy} />
          </Box>
        )}
        <Box
          onClickCapture={(event) => {
            // The end of a swipe is not a tap on the row.
            if (hasMoved.current) {
              hasMoved.current = false
              event.preventDefault()
              event.stopPropagation()
            }
          }}
          onDragStart={(event) => event.preventDefault()}
          onPointerCancel={handleEnd}
          onPointerDown={handleDown}
          onPointerMove={handleMove}
          onPointerUp={handleEnd}
          style={{ transform: isAway ? `translateX(${side * 100}%)` : `translateX(${shift}px)` }}
          sx={{
            position: 'relative',
            bgcolor: 'background.paper',
            touchAction: 'pan-y',
            userSelect: 'none',
            '@media (prefers-reduced-motion: no-preference)': {
              transition: isDragged ? 'none' : 'transform 220ms ease-out',
            },
          }}
        >
          {children}
        </Box>
      </Box>
    </Collapse>
  )
}
