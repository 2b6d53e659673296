import { useContext, useEffect, useState } from 'react'
import { ConfigContext, UserContext } from '../../core/contexts/contexts'
import { isIos } from '../../core/services/shell'
import { useLocation } from '../../ui/pages/router'
import { closeKeyboardBeside } from './closeKeyboardBeside'
import { PushNotifications } from './PushNotifications'
import { useDeepLinks } from './useDeepLinks'

/** What runs beside the pages in the phone shell only. */
export default function PhoneServices() {
  const { auth, id } = useContext(UserContext)
  const { oneSignal } = useContext(ConfigContext)
  const [path] = useLocation()
  useDeepLinks()
  useEffect(() => (isIos ? closeKeyboardBeside() : undefined), [])

  // The question about notifications waits until the user has arrived.
  const [arrivedUser, setArrivedUser] = useState(0)
  if (arrivedUser !== id && (id === 0 || path.startsWith('/dashboard'))) setArrivedUser(id)
  if (!oneSignal.appId || id === 0 || arrivedUser !== id || auth.locked) return null
  return <PushNotifications key={id} userID={id} />
}
