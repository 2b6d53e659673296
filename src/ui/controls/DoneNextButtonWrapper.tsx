import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { Path } from '../pages/Path'
import { ButtonLink } from './ButtonLink'

/** Ends an order. Replaces the page in the history, so that Back doesn't return to it. */
export const DoneNextButtonWrapper = ({ to = pageDashboardTransactionsAllRoute }: { readonly to?: Path }) => (
  <ButtonLink id="done" replace to={to} variant="contained">
    <FormattedMessage id="global.Done" />
  </ButtonLink>
)
