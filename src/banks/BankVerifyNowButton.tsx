/*
 * Shows a button that links to the verification of a bank, or nothing if the app has no such page.
 * The path is built first, because `hasPage` is asked about a finished path and not a route
 * pattern.
 */
import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { ButtonLink } from '../ui/controls/ButtonLink'
import { useHasPage } from '../ui/pages/HasPageContext'
import { expressRouteReverse } from '../ui/pages/routes'

interface Props extends Pick<ButtonProps, 'variant'> {
  readonly bankID: number
  /**
   * Reaches `ButtonLink` together with `variant` through the rest props.
   */
  readonly replace?: boolean
  readonly textId?: string
}

/** Leads to the trial deposits of a bank that has yet to be verified. */
export function BankVerifyNowButton({ bankID, textId = 'global.VERIFY NOW', ...look }: Props) {
  const hasPage = useHasPage()
  const to = expressRouteReverse('/wallet/banks/:bankID/verify/:complete?', { bankID })
  return hasPage(to) ? (
    <ButtonLink {...look} to={to}>
      <FormattedMessage id={textId} />
    </ButtonLink>
  ) : null
}
