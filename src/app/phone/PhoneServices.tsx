import { useContext, useEffect, useState } from 'react'
import { useLocation } from '../../ui/pages/router'
import { ConfigContext, UserContext } from '../contexts/contexts'
import { isIos } from '../services/shell'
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
