import { useContext } from 'react'
import { EventsContext, UserContext } from '../../core/contexts/contexts'
import { Store } from '../../core/services/Store'
import { useStore } from '../../core/services/useStore'
import { VisitContext } from '../../ui/pages/VisitContext'
import type { VisitState } from '../../ui/pages/VisitState'

interface Switch {
  readonly accountID: number
  readonly visit: VisitState
}

/** The last requested switch, until it has an answer. */
class LatestSwitch extends Store<Switch | null> {
  become = (next: Switch | null) => this.set(next)
}

const latest = new LatestSwitch(null)

/**
 * Makes another account the active one. Resolves to whether this worked, but never if the user leaves the page or asks
 * for another account meanwhile.
 */
export const useSwitchAccount = () => {
  const events = useContext(EventsContext)
  const { activeAccount } = useContext(UserContext)
  const visit = useContext(VisitContext)
  return (accountID: number) =>
    new Promise<boolean>((resolve) => {
      if (accountID === activeAccount.accountID) {
        latest.become(null)
        resolve(true)
        return
      }
      const own = { accountID, visit }
      latest.become(own)
      const isWanted = () => !visit.isLeft && latest.get() === own
      events.next({
        name: 'cache.fetch.account',
        data: accountID,
        isWanted,
        onUpdate: (error) => {
          if (!isWanted()) return
          latest.become(null)
          resolve(!error)
        },
      })
    })
}

/** The id of the account that is being loaded for this page, or 0. */
export const useAwaitedAccountID = () => {
  const visit = useContext(VisitContext)
  const next = useStore(latest)
  return next?.visit === visit ? next.accountID : 0
}
