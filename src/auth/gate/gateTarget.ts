import type { User } from '../../../contract/records'
import { APP_ID_CASEVAULT } from '../../locale/editions/appIds'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import type { Path } from '../../ui/pages/Path'
import {
  pageUserPinLockRoute,
  pageUserSessionReactivateRoute,
  pageUserSettingsPasswordRoute,
  pageUserSignInRoute,
} from '../authRoutes'
import { type AuthState, authStateOf, FAILURE, LOCKED, NEEDS_PASSWORD_UPDATE, SUCCESS } from './authState'

interface Options {
  readonly allowed: readonly AuthState[]
  readonly appId: number
  readonly path: string
  /** The query of the address, without "?". */
  readonly search: string
  readonly user: User
}

/** Only a path of this client: never another site, nor a script. Browsers read "/\t/site" as "//site". */
const isOwnPath = (path: string): path is Path => /^\/(?![/\\])[^\t\n\r]*$/.test(path)

const homeOf = ({ allowed, appId, path, search }: Options) => {
  if (appId === APP_ID_CASEVAULT) return '/dashboard/cases'
  const wanted = new URLSearchParams(search).get('success_url')
  const isUsable = wanted && wanted !== path && isOwnPath(wanted) && allowed[0] !== SUCCESS
  return isUsable ? wanted : pageDashboardTransactionsAllRoute
}

const targetOf = (state: AuthState, options: Options) => {
  if (state === FAILURE) return pageUserSignInRoute
  if (state === NEEDS_PASSWORD_UPDATE) return pageUserSettingsPasswordRoute
  if (state !== LOCKED) return homeOf(options)
  return options.user.auth.biometric.active ? pageUserSessionReactivateRoute : pageUserPinLockRoute
}

/** Where someone belongs who may not see the current page; null when all is well. */
export const gateTarget = (options: Options): Path | null => {
  const state = authStateOf(options.user)
  if (options.allowed.includes(state)) return null
  const target = targetOf(state, options)
  return target === options.path ? null : target
}
