import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { Path } from '../pages/Path'
import { ButtonLink } from './ButtonLink'

/** Ends an order. The finished step leaves the history, so that Back never returns to it. */
export const DoneNextButtonWrapper = ({ to = pageDashboardTransactionsAllRoute }: { readonly to?: Path }) => (
  <ButtonLink id="done" replace to={to} variant="contained">
    <FormattedMessage id="global.Done" />
  </ButtonLink>
)
