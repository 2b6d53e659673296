import { useContext, useEffect } from 'react'
import { useSearch } from 'wouter'
import { EventsContext, MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { historyEntry } from '../historyEntry'
import { useLocation } from '../router'
import type { AuthState } from './authState'
import { gateTarget } from './gateTarget'

/** Redirects users who may not see this page. `blockUX` is true until then, and the page must show nothing. */
export const useUserAuthentication = (...allowed: readonly AuthState[]) => {
  const { hasLegalCases } = useContext(MetadataContext)
  const events = useContext(EventsContext)
  const user = useContext(UserContext)
  const [path, navigate] = useLocation()
  const search = useSearch()
  const { isLinked = false } = historyEntry()
  const target = gateTarget({ allowed, hasLegalCases, path, search, isLinked, user })

  useEffect(() => {
    if (target === null) return
    const onUpdate = () => navigate(target, { replace: true })
    events.next({ name: 'user.show-sms-modal', data: target, onUpdate })
  }, [events, navigate, target])

  return { blockUX: target !== null }
}
