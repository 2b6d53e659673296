import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import { ButtonLink } from './ButtonLink'

/** Ends an order. The finished step leaves the history, so that Back never returns to it. */
export const DoneNextButtonWrapper = ({
  to = pageDashboardTransactionsAllRoute,
}: {
  readonly to?: string
}) => (
  <ButtonLink id="done" replace to={to} variant="contained">
    <FormattedMessage id="global.Done" />
  </ButtonLink>
)
