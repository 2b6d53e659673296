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

/** The switch that was asked for last, until it has its answer. */
class LatestSwitch extends Store<Switch | null> {
  become = (next: Switch | null) => this.set(next)
}

const latest = new LatestSwitch(null)

/**
 * Makes another account the active one; says whether that worked. Whoever goes on meanwhile, or asks for yet another
 * account, hears no more of it.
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

/** The id of the account that is on its way to this screen, else 0. */
export const useAwaitedAccountID = () => {
  const visit = useContext(VisitContext)
  const next = useStore(latest)
  return next?.visit === visit ? next.accountID : 0
}
