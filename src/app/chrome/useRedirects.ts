import { useContext, useEffect, useState } from 'react'
import { useSearch } from 'wouter'
import { ConfigContext, UserContext } from '../../core/contexts/contexts'
import { isPhoneShell } from '../../core/services/shell'
import { hasSkippedSplash } from '../../features/auth/splash/splashSkip'
import { useLocation } from '../../ui/pages/router'
import { redirectAt } from '../pages'

/** Redirects the current path if it has a redirect, before anything is shown. Returns whether it is redirecting. */
export const useRedirects = () => {
  const { countryGuess } = useContext(ConfigContext)
  const user = useContext(UserContext)
  const countryCode = user.address.countryCode || countryGuess || 'US'
  const [path, navigate] = useLocation()
  const search = useSearch()
  const found = redirectAt(path)

  // Only a phone has a splash page. For each redirect, its storage is asked whether the user has already passed that
  // page.
  const [isSplashSkipped, setSplashSkipped] = useState(isPhoneShell ? null : true)
  const isRedirected = found !== null
  useEffect(() => {
    if (!isPhoneShell) return
    if (isRedirected) void hasSkippedSplash().then(setSplashSkipped)
    else setSplashSkipped(null)
  }, [isRedirected])

  const to = found?.entry.to
  const target =
    found && isSplashSkipped !== null && typeof to === 'function'
      ? to({ params: found.params, search, user, countryCode, hasSkippedSplash: isSplashSkipped })
      : to
  useEffect(() => {
    if (typeof target === 'string') navigate(target, { replace: true, state: history.state })
  }, [navigate, target])

  return isRedirected
}
