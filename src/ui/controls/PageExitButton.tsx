import { useFormatMessage } from '../../locale/messages/MessagesContext'
import type { Path } from '../pages/Path'
import { useCanLeave } from '../pages/VisitContext'
import { IconButton } from './IconButton'
import { IconButtonLink } from './IconButtonLink'
import { BackIcon, CloseIcon } from './icons'
import { useGoBack } from './useGoBack'

const looks = {
  back: { Icon: BackIcon, textId: 'global.Back' },
  close: { Icon: CloseIcon, textId: 'global.Close' },
} as const

interface Props {
  readonly look: keyof typeof looks
}

/** What both buttons have in common. */
const useLook = (look: Props['look']) => {
  const formatMessage = useFormatMessage()
  const { Icon, textId } = looks[look]
  return {
    id: look,
    'aria-label': formatMessage(textId),
    children: <Icon />,
    color: 'inherit',
    disabled: !useCanLeave(),
    edge: 'start',
  } as const
}

/** Goes back to the previous page. */
export function PageExitButton({ look }: Props) {
  const goBack = useGoBack()
  return <IconButton {...useLook(look)} onClick={goBack} />
}

/**
 * Opens a fixed route, which replaces the page in the history. Otherwise Back on the next page would return here, again
 * and again.
 */
export const PageExitLink = ({ look, to }: Props & { readonly to: Path }) => (
  <IconButtonLink {...useLook(look)} replace to={to} />
)
