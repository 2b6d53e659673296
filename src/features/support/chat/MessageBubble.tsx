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
  /** The author's name, for users who can't see on which side the message is. */
  readonly author: ReactNode
  readonly color: BubbleColor
  readonly isOwn: boolean
  /** The next message belongs to this one, so it is close below it. */
  readonly isFollowed?: boolean
  readonly date?: Date
  /** Whether a message of the user is unsent, sent or read. */
  readonly mark?: keyof typeof marks
  /** Says below the bubble what went wrong. */
  readonly note?: ReactNode
  /** Called once the user can have read the message. Leave it out if the message is already marked as read. */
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
            // The amount's own colour is made for a white background.
            '& strong': { color: 'inherit' },
          },
          (theme) => colourOf(theme, color),
        ]}
      >
        <Box component="span" sx={visuallyHidden}>
          {author}{' '}
        </Box>
        {/* The text may run from right to left. The time stays on its side. */}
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

/**
 * Rows are rendered before they are in view, and pages keep running in tabs that are not visible. So this checks both.
 */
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
