import type { ButtonProps } from '@mui/material/Button'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import type { Path } from '../../ui/pages/Path'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { andReturnTo } from './afterLinking'

interface Props extends Pick<ButtonProps, 'variant'> {
  readonly bankID: number
  readonly replace?: boolean
  /** After the verification, return to the page with this button instead of the list of banks. */
  readonly leadsBack?: boolean
  readonly textId?: MessageId
}

/** Opens the page that verifies a bank by its trial deposits. */
export function BankVerifyNowButton({ bankID, leadsBack, textId = 'global.VERIFY NOW', ...look }: Props) {
  const [path] = useLocation()
  const to = expressRouteReverse('/wallet/banks/:bankID/verify/:complete?', { bankID })
  return (
    <ButtonLink {...look} to={leadsBack ? andReturnTo(path as Path, to) : to}>
      <FormattedMessage id={textId} />
    </ButtonLink>
  )
}
