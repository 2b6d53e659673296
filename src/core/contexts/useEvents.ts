import { useContext, useEffectEvent, useLayoutEffect } from 'react'
import type { AppEvent } from '../services/AppEvent'
import { EventsContext } from './contexts'

/** Hears every event of the bus. It listens before any effect of the first screen runs, so that one may send some. */
export function useEvents(handle: (event: AppEvent) => void) {
  const events = useContext(EventsContext)
  const hear = useEffectEvent(handle)
  useLayoutEffect(() => {
    const subscription = events.subscribe((event) => hear(event))
    return () => subscription.unsubscribe()
  }, [events])
}
