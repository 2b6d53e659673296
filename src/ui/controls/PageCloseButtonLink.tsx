import { useFormatMessage } from '../../locale/messages/MessagesContext'
import type { RouteTarget } from './ButtonLink'
import { pageDashboardTransactionsAllRoute } from './dashboardRoutes'
import { IconButtonLink } from './IconButtonLink'
import { CloseIcon } from './icons'

export function PageCloseButtonLink({
  replace,
  to = pageDashboardTransactionsAllRoute,
}: Partial<RouteTarget>) {
  const formatMessage = useFormatMessage()
  return (
    <IconButtonLink
      id="close"
      aria-label={formatMessage('global.Close')}
      color="inherit"
      edge="start"
      to={to}
      replace={replace}
    >
      <CloseIcon />
    </IconButtonLink>
  )
}
