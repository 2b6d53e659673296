import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ButtonLink } from './ButtonLink'
import { pageDashboardTransactionsAllRoute } from './dashboardRoutes'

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
