import { useFormatMessage } from '../../locale/messages/MessagesContext'
import type { RouteTarget } from './ButtonLink'
import { pageDashboardTransactionsAllRoute } from './dashboardRoutes'
import { IconButtonLink } from './IconButtonLink'
import { BackIcon } from './icons'

export function PageBackButtonLink({
  replace,
  to = pageDashboardTransactionsAllRoute,
}: Partial<RouteTarget>) {
  const formatMessage = useFormatMessage()
  return (
    <IconButtonLink
      id="back"
      aria-label={formatMessage('global.Back')}
      color="inherit"
      edge="start"
      to={to}
      replace={replace}
    >
      <BackIcon />
    </IconButtonLink>
  )
}
