import type { User } from '../../../../contract/records'
import { pageDashboardTransactionsAllRoute } from '../dashboardRoutes'
import { isOwnPath, type Path, withSearch } from '../Path'
import { type AuthState, authStateOf, LOCKED, NEEDS_PASSWORD_UPDATE, SUCCESS } from './authState'

interface Options {
  readonly allowed: readonly AuthState[]
  readonly hasLegalCases?: boolean | undefined
  readonly path: string
  /** The query of the URL, without "?". */
  readonly search: string
  /** A link outside the client has opened this page. */
  readonly isLinked?: boolean
  readonly user: User
}

/** Returns the query with the page that opens after the sign-in. */
const searchBehind = ({ allowed, isLinked, path, search }: Options) => {
  const here = withSearch(path as Path, search)
  const isWanted = isLinked && allowed.includes(SUCCESS) && path !== pageDashboardTransactionsAllRoute
  const wanted = isWanted ? here : new URLSearchParams(search).get('success_url')
  return wanted ? String(new URLSearchParams({ success_url: wanted })) : ''
}

const homeOf = ({ allowed, hasLegalCases, path, search }: Options) => {
  // Users who have just taken over an account first see its balance.
  const isNew = path.startsWith('/onboarding/')
  if (hasLegalCases && !isNew) return '/dashboard/cases'
  const wanted = new URLSearchParams(search).get('success_url')
  const isUsable = wanted && wanted !== path && isOwnPath(wanted) && allowed[0] !== SUCCESS
  return isUsable ? wanted : pageDashboardTransactionsAllRoute
}

const targetOf = (state: AuthState, options: Options) => {
  if (state === SUCCESS) return homeOf(options)
  if (state === NEEDS_PASSWORD_UPDATE) return '/user/settings/password'
  const { biometric } = options.user.auth
  const lock = biometric.active ? '/user/session/reactivate' : '/user/pin/lock'
  return withSearch(state === LOCKED ? lock : '/user/sign-in', searchBehind(options))
}

/** Returns the page for a user who may not see the current one. Null if the user may stay. */
export const gateTarget = (options: Options): Path | null => {
  const state = authStateOf(options.user)
  if (options.allowed.includes(state)) return null
  const target = targetOf(state, options)
  return target === options.path ? null : target
}
