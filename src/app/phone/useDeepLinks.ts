import { useEffect } from 'react'
import { persistentStorage } from '../../core/services/persistentStorage'
import { shell } from '../../core/services/shell'
import { useLocation } from '../../ui/pages/router'
import { routeOfLink } from './routeOfLink'

/** Opens the page when a link from outside leads to the app. */
export const useDeepLinks = () => {
  const [, navigate] = useLocation()
  useEffect(
    () =>
      shell?.app.onLink(async (link) => {
        // Stored, so that the user can finish linking a bank even if the app has been restarted.
        const oauthStateId = new URLSearchParams(link.split('?')[1]).get('oauth_state_id')
        if (oauthStateId) await persistentStorage.set('oauth_state_id', oauthStateId)
        // If the user must sign in or unlock the app first, the page opens afterwards.
        navigate(routeOfLink(link), { replace: true, state: { isLinked: true } })
      }),
    [navigate],
  )
}
