import type { ReactNode } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ChevronRightIcon } from '../controls/icons'
import type { Path } from '../pages/Path'
import { IconWithText } from './IconWithText'
import { ListItemTappableLink } from './ListItemTappableLink'

interface Props {
  readonly icon: ReactNode
  readonly textId: MessageId
  readonly to: Path
  /** Shown below the text. */
  readonly detail?: ReactNode
}

/** A row that only opens another page. */
export const MenuRow = ({ detail, icon, textId, to }: Props) => (
  <ListItemTappableLink to={to} sx={{ minHeight: 64 }}>
    <IconWithText icon={icon} text={<FormattedMessage id={textId} />} detail={detail} />
    <ChevronRightIcon color="action" sx={{ ml: 1, fontSize: 24 }} />
  </ListItemTappableLink>
)
