import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { Path } from '../pages/Path'
import { ButtonLink } from './ButtonLink'
import { isPageBefore } from './useGoBack'

/**
 * Ends an order. The finished step leaves the history, so that Back never returns to it. Where the order began on the
 * page that follows, that page is not put there a second time: its Back would seem to do nothing.
 */
export const DoneNextButtonWrapper = ({ to = pageDashboardTransactionsAllRoute }: { readonly to?: Path }) => (
  <ButtonLink
    id="done"
    replace
    to={to}
    variant="contained"
    onClick={(event) => {
      if (!isPageBefore(to)) return
      event.preventDefault()
      history.back()
    }}
  >
    <FormattedMessage id="global.Done" />
  </ButtonLink>
)
