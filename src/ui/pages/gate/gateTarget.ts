import type { User } from '../../../../contract/records'
import { pageDashboardTransactionsAllRoute } from '../dashboardRoutes'
import { isOwnPath, type Path, withSearch } from '../Path'
import { type AuthState, authStateOf, LOCKED, NEEDS_PASSWORD_UPDATE, SUCCESS } from './authState'

interface Options {
  readonly allowed: readonly AuthState[]
  readonly hasLegalCases?: boolean | undefined
  readonly path: string
  /** The query of the address, without "?". */
  readonly search: string
  /** A link from outside has led to this page. */
  readonly isLinked?: boolean
  readonly user: User
}

/** Where to go on once the gate is passed. */
const searchBehind = ({ allowed, isLinked, path, search }: Options) => {
  const here = withSearch(path as Path, search)
  const isWanted = isLinked && allowed.includes(SUCCESS) && path !== pageDashboardTransactionsAllRoute
  const wanted = isWanted ? here : new URLSearchParams(search).get('success_url')
  return wanted ? String(new URLSearchParams({ success_url: wanted })) : ''
}

const homeOf = ({ allowed, hasLegalCases, path, search }: Options) => {
  // Whoever has just taken over an account first sees its money.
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

/** Where someone belongs who may not see the current page; null when all is well. */
export const gateTarget = (options: Options): Path | null => {
  const state = authStateOf(options.user)
  if (options.allowed.includes(state)) return null
  const target = targetOf(state, options)
  return target === options.path ? null : target
}
