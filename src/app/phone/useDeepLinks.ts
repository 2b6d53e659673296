import { useEffect } from 'react'
import { persistentStorage } from '../../core/services/persistentStorage'
import { shell } from '../../core/services/shell'
import { useLocation } from '../../ui/pages/router'
import { routeOfLink } from './routeOfLink'

/** Opens the page to which a link from outside leads. */
export const useDeepLinks = () => {
  const [, navigate] = useLocation()
  useEffect(
    () =>
      shell?.app.onLink(async (link) => {
        // Linking a bank goes on with it even when the app had to start anew.
        const oauthStateId = new URLSearchParams(link.split('?')[1]).get('oauth_state_id')
        if (oauthStateId) await persistentStorage.set('oauth_state_id', oauthStateId)
        // Whoever must sign in or unlock the app first gets there afterwards.
        navigate(routeOfLink(link), { replace: true, state: { isLinked: true } })
      }),
    [navigate],
  )
}
