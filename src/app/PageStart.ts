import { isPhoneShell } from '../core/services/shell'
import { pageDashboardTransactionsAllRoute } from '../ui/pages/dashboardRoutes'
import type { PageRedirect } from '../ui/pages/PageDefinition'

export const route = '/'
export const title = null

/** A phone shows the splash page once, before the first sign-in. */
export const startRoute = (userID: number, hasSkippedSplash: boolean) => {
  if (isPhoneShell && !hasSkippedSplash) return '/splash'
  return userID ? pageDashboardTransactionsAllRoute : '/user/sign-in'
}

export const redirects: readonly PageRedirect[] = [
  { from: '/', to: ({ hasSkippedSplash, user }) => startRoute(user.id, hasSkippedSplash) },
]
