import type { User } from '../../../contract/records'
import { APP_ID_CASEVAULT } from '../../locale/editions/appIds'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import {
  pageUserPinLockRoute,
  pageUserSessionReactivateRoute,
  pageUserSettingsPasswordRoute,
  pageUserSignInRoute,
} from '../authRoutes'
import { type AuthState, authStateOf, FAILURE, LOCKED, SUCCESS } from './authState'

interface Options {
  readonly allowed: readonly AuthState[]
  readonly appId: number
  readonly path: string
  /** The query of the address, without "?". */
  readonly search: string
  readonly user: User
}

/** Only a path of this client: never another site, nor a script. Browsers read "/\t/site" as "//site". */
const isOwnPath = (path: string) => /^\/(?![/\\])[^\t\n\r]*$/.test(path)

const homeOf = ({ allowed, appId, path, search }: Options) => {
  if (appId === APP_ID_CASEVAULT) return '/dashboard/cases'
  const wanted = new URLSearchParams(search).get('success_url')
  const isUsable = wanted && wanted !== path && isOwnPath(wanted) && allowed[0] !== SUCCESS
  return isUsable ? wanted : pageDashboardTransactionsAllRoute
}

/** Where someone belongs who may not see the current page; null when all is well. */
export const gateTarget = (options: Options): string | null => {
  const { allowed, path, user } = options
  const state = authStateOf(user)
  if (allowed.includes(state)) return null
  const targets = {
    [String(FAILURE)]: pageUserSignInRoute,
    [LOCKED]: user.auth.biometric.active ? pageUserSessionReactivateRoute : pageUserPinLockRoute,
    [String(SUCCESS)]: homeOf(options),
  }
  const target = targets[String(state)] ?? pageUserSettingsPasswordRoute
  return target === path ? null : target
}
