import { pageDashboardTransactionsAllRoute } from '../ui/pages/dashboardRoutes'
import type { PageRedirect, RedirectOptions } from '../ui/pages/PageDefinition'
import { isPhoneShell } from './services/shell'

export const route = '/'
export const title = null

/** A phone shows the splash page once, before the first sign-in. */
const startRoute = ({ hasSkippedSplash, user }: RedirectOptions) => {
  if (isPhoneShell && !hasSkippedSplash) return '/splash'
  return user.id ? pageDashboardTransactionsAllRoute : '/user/sign-in'
}

export const redirects: readonly PageRedirect[] = [{ from: '/', to: startRoute }]
