import { lazy, Suspense, useContext, useEffect, useState } from 'react'
import { EventsContext, UserContext } from '../../core/contexts/contexts'
import { useEvents } from '../../core/contexts/useEvents'
import { importWithRetry } from '../../core/services/importWithRetry'

const AccountClosedDialog = lazy(() => importWithRetry(() => import('./AccountClosedDialog')))

/** Signs the user out when the account has been closed, even in another window, and says why. */
export function AccountClosure() {
  const events = useContext(EventsContext)
  const { isArchived } = useContext(UserContext)
  const [isOpen, setOpen] = useState(false)
  if (isArchived && !isOpen) setOpen(true)
  useEffect(() => {
    if (isArchived) events.next({ name: 'user.sign-out.request', reason: 'asked' })
  }, [events, isArchived])
  useEvents((event) => {
    if (event.name === 'user.session.ended' && event.data.isAccountClosed) setOpen(true)
  })
  return <Suspense>{isOpen && <AccountClosedDialog onClose={() => setOpen(false)} />}</Suspense>
}
