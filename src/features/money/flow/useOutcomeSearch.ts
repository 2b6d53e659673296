import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { callsInFlight } from '../../../core/services/callsInFlight'
import { findTransaction } from '../../accounts/transactions/findTransaction'

const askingInterval = 5000

interface Options {
  /** The answer to a confirmation or cancellation was lost. */
  readonly isUnknown: boolean
  /** The transaction still waits, but the host has not refused the call. It may still carry it out. */
  readonly mayStillAct: boolean
  /**
   * Called when the host says that the transaction still waits for the user. Any other state comes through the cache.
   */
  readonly onStillOpen: () => void
}

/**
 * Asks the host again and again what became of a transaction, until this is known. Don't use this if the transaction
 * stays open after its confirmation, such as cash that waits at a counter.
 */
export function useOutcomeSearch(transID: number, { isUnknown, mayStillAct, onStillOpen }: Options) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const user = useContext(UserContext)

  const find = useEffectEvent(async (signal: AbortSignal) => {
    // A call that is still running may yet move the money.
    if (!isUnknown || callsInFlight.count > 0 || signal.aborted) return
    const isFound = await findTransaction(client, user, transID, signal).catch(() => false)
    if (isFound && !signal.aborted) onStillOpen()
  })
  useEffect(() => {
    if (!isUnknown && !mayStillAct) return
    const search = new AbortController()
    const ask = () => events.next({ name: 'cache.fetch.user', onUpdate: () => void find(search.signal) })
    ask()
    const timer = setInterval(ask, askingInterval)
    return () => {
      search.abort()
      clearInterval(timer)
    }
  }, [events, isUnknown, mayStillAct])
}
