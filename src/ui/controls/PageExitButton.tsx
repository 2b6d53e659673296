import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { useMarkSubmitting } from '../forms/SubmittingContext'
import type { RouteTarget } from './ButtonLink'
import { IconButton } from './IconButton'
import { IconButtonLink } from './IconButtonLink'
import { BackIcon, CloseIcon } from './icons'
import { useGoBack } from './useGoBack'

const looks = {
  back: { Icon: BackIcon, textId: 'global.Back' },
  close: { Icon: CloseIcon, textId: 'global.Close' },
} as const

interface Look {
  readonly look: keyof typeof looks
  readonly disabled?: boolean
}

export function PageExitButton({ disabled, look }: Look) {
  const formatMessage = useFormatMessage()
  const markSubmitting = useMarkSubmitting()
  const goBack = useGoBack()
  const { Icon, textId } = looks[look]

  const handleClick = () => {
    markSubmitting(false)
    goBack()
  }
  return (
    <IconButton
      id={look}
      aria-label={formatMessage(textId)}
      color="inherit"
      disabled={disabled}
      edge="start"
      onClick={handleClick}
    >
      <Icon />
    </IconButton>
  )
}

/** Leaves the page for a fixed route. */
export function PageExitLink({ disabled, look, replace, to }: Look & RouteTarget) {
  const formatMessage = useFormatMessage()
  const { Icon, textId } = looks[look]
  return (
    <IconButtonLink
      id={look}
      aria-label={formatMessage(textId)}
      color="inherit"
      disabled={disabled}
      edge="start"
      replace={replace}
      to={to}
    >
      <Icon />
    </IconButtonLink>
  )
}
