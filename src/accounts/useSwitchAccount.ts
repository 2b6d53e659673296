import { useContext } from 'react'
import { EventsContext } from '../app/contexts/contexts'
import { VisitContext } from '../ui/pages/VisitContext'

/**
 * Makes another account the active one; says whether that worked. Whoever goes on meanwhile keeps the account that they
 * see, and hears no more of it.
 */
export const useSwitchAccount = () => {
  const events = useContext(EventsContext)
  const visit = useContext(VisitContext)
  return (accountID: number) =>
    new Promise<boolean>((resolve) =>
      events.next({
        name: 'cache.fetch.account',
        data: accountID,
        isWanted: () => !visit.isLeft,
        onUpdate: (error) => visit.isLeft || resolve(!error),
      }),
    )
}
