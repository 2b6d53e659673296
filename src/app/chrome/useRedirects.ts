import { useContext, useEffect, useState } from 'react'
import { useLocation } from 'wouter'
import { UserContext } from '../contexts/contexts'
import { redirectAt } from '../root/pages'
import { persistentStorage } from '../services/persistentStorage'
import { isPhoneShell } from '../services/shell'

/** Leads a redirected path on, before anything of it is shown. Tells whether that is happening. */
export const useRedirects = () => {
  const user = useContext(UserContext)
  const [path, navigate] = useLocation()
  const found = redirectAt(path)

  // Only a phone has a splash page; there the answer comes from the phone's storage.
  const [hasSkippedSplash, setHasSkippedSplash] = useState(isPhoneShell ? null : true)
  const isAsking = found !== null && hasSkippedSplash === null
  useEffect(() => {
    if (!isAsking) return
    persistentStorage
      .get('splash.skip')
      .then((value) => setHasSkippedSplash(Boolean(value) && value !== 'false'))
  }, [isAsking])

  const to = found?.entry.to
  const target =
    found && hasSkippedSplash !== null && typeof to === 'function'
      ? to({ params: found.params, user, hasSkippedSplash })
      : to
  useEffect(() => {
    if (typeof target === 'string') navigate(target, { replace: true })
  }, [navigate, target])

  return found !== null
}
