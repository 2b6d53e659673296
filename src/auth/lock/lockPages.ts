/*
 * Defines the two pages for a locked user. gateTarget chooses between them: the session page when
 * a biometric is active, otherwise the PIN page. Both go without an app bar.
 */
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { pageUserPinLockRoute, pageUserSessionReactivateRoute } from '../authRoutes'

/** Where a locked user proves who is there. */
export const lockPages: readonly PageDefinition[] = [
  {
    route: pageUserPinLockRoute,
    title: 'global.Pin_Lock_Title',
    AppBar: null,
    importMain: () => import('./PinLockMain'),
  },
  {
    route: pageUserSessionReactivateRoute,
    title: 'global.Reactivate_Session',
    AppBar: null,
    importMain: () => import('./ReactivateSessionMain'),
  },
]
