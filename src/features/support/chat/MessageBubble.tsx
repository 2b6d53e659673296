import Box from '@mui/material/Box'
import type { Theme } from '@mui/material/styles'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { useFormatMessage, useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { CheckIcon, ClockIcon, DoubleCheckIcon } from '../../../ui/controls/icons'
import { visuallyHidden } from '../../../ui/layout/visuallyHidden'

type BubbleColor = 'primary' | 'neutral' | 'positive' | 'negative'

const colourOf = ({ palette }: Theme, color: BubbleColor) => {
  const background = {
    primary: palette.primary.main,
    neutral: palette.background.paper,
    positive: palette.success.main,
    negative: palette.error.main,
  }[color]
  return { backgroundColor: background, color: palette.getContrastText(background) }
}

const marks = {
  unsent: { Icon: ClockIcon, labelId: 'Chat_Unsent' },
  sent: { Icon: CheckIcon, labelId: 'Chat_Sent' },
  read: { Icon: DoubleCheckIcon, labelId: 'Chat_Read' },
} as const

interface Props {
  readonly children: ReactNode
  /** Who wrote it, for whoever can't see on which side it stands. */
  readonly author: ReactNode
  readonly color: BubbleColor
  readonly isOwn: boolean
  /** Moves it close to the next one, which belongs to it. */
  readonly isFollowed?: boolean
  readonly date?: Date
  /** How far an own message has come. */
  readonly mark?: keyof typeof marks
  /** What went wrong with it, below the bubble. */
  readonly note?: ReactNode
  /** Called once somebody can have read it; leave it out when that is known. */
  readonly onSeen?: () => void
}

export function MessageBubble(props: Props) {
  const { author, children, color, date, isFollowed, isOwn, mark, note, onSeen } = props
  const locale = useFormattingLocale()
  const formatMessage = useFormatMessage()
  const bubble = useSeen(onSeen)
  const { Icon, labelId } = marks[mark ?? 'sent']
  return (
    <Box
      component="li"
      sx={{
        display: 'flex',
        flexDirection: 'column',
        alignItems: isOwn ? 'flex-end' : 'flex-start',
        px: 2,
        pb: isFollowed ? 0.5 : 1.5,
      }}
    >
      <Box
        ref={bubble}
        sx={[
          {
            maxWidth: 'min(85%, 400px)',
            px: 2,
            py: 1,
            borderRadius: 1.25,
            [isOwn ? 'borderEndEndRadius' : 'borderEndStartRadius']: 4,
            // The amount's own colour is made for white.
            '& strong': { color: 'inherit' },
          },
          (theme) => colourOf(theme, color),
        ]}
      >
        <Box component="span" sx={visuallyHidden}>
          {author}{' '}
        </Box>
        {/* What people write may run from right to left; the time stays where it is. */}
        <Box
          component="span"
          dir="auto"
          sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere', unicodeBidi: 'isolate' }}
        >
          {children}
        </Box>
        <Box
          component="small"
          sx={{
            display: 'flex',
            gap: 0.5,
            justifyContent: 'flex-end',
            alignItems: 'center',
            typography: 'caption',
          }}
        >
          {date && (
            <time dateTime={date.toISOString()}>
              {date.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' })}
            </time>
          )}
          {mark && <Icon titleAccess={formatMessage(labelId)} sx={{ fontSize: '1rem' }} />}
        </Box>
      </Box>
      {note && (
        <Box
          sx={{ pt: 0.5, color: 'text.secondary', textAlign: isOwn ? 'end' : 'start', typography: 'body2' }}
        >
          {note}
        </Box>
      )}
    </Box>
  )
}

/** Rows are drawn before they come into view, and pages go on in tabs that nobody looks at. */
const useSeen = (onSeen: (() => void) | undefined) => {
  const element = useRef<HTMLDivElement>(null)
  const isAwaited = onSeen !== undefined
  const tell = useEffectEvent(() => onSeen?.())
  useEffect(() => {
    if (!isAwaited || !element.current) return
    let isInView = false
    const check = () => {
      if (isInView && document.visibilityState === 'visible') tell()
    }
    const observer = new IntersectionObserver(
      (entries) => {
        isInView = entries.at(-1)?.isIntersecting ?? false
        check()
      },
      { threshold: 0.5 },
    )
    observer.observe(element.current)
    document.addEventListener('visibilitychange', check)
    return () => {
      observer.disconnect()
      document.removeEventListener('visibilitychange', check)
    }
  }, [isAwaited])
  return element
}
