import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { callsInFlight } from '../../../core/services/callsInFlight'
import { findTransaction } from '../../accounts/transactions/findTransaction'

const askingInterval = 5000

interface Options {
  /** The answer to an accept or a cancel was lost. */
  readonly isUnknown: boolean
  /** Nothing has happened so far, but no word of the host has ended the call: it may act on it yet. */
  readonly mayStillAct: boolean
  /** The host has answered: the transaction waits for its user as before. Any other state reaches the live record. */
  readonly onStillOpen: () => void
}

/**
 * Asks the host again and again what became of a transaction, until that is known. Not for a flow whose transaction
 * stays open after its accept, such as cash that waits at a counter.
 */
export function useOutcomeSearch(transID: number, { isUnknown, mayStillAct, onStillOpen }: Options) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const user = useContext(UserContext)

  const find = useEffectEvent(async (signal: AbortSignal) => {
    // What is still under way may yet move the money.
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
