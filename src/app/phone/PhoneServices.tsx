import { useContext, useEffect, useState } from 'react'
import { ConfigContext, UserContext } from '../../core/contexts/contexts'
import { isIos } from '../../core/services/shell'
import { useLocation } from '../../ui/pages/router'
import { closeKeyboardBeside } from './closeKeyboardBeside'
import { PushNotifications } from './PushNotifications'
import { useDeepLinks } from './useDeepLinks'

/** Services that run beside the pages, only in a phone app. */
export default function PhoneServices() {
  const { auth, id } = useContext(UserContext)
  const { oneSignal } = useContext(ConfigContext)
  const [path] = useLocation()
  useDeepLinks()
  useEffect(() => (isIos ? closeKeyboardBeside() : undefined), [])

  // The user is asked about notifications only after reaching the dashboard.
  const [arrivedUser, setArrivedUser] = useState(0)
  if (arrivedUser !== id && (id === 0 || path.startsWith('/dashboard'))) setArrivedUser(id)
  if (!oneSignal.appId || id === 0 || arrivedUser !== id || auth.locked) return null
  return <PushNotifications key={id} userID={id} />
}
