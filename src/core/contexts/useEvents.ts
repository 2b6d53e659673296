import { useContext, useEffectEvent, useLayoutEffect } from 'react'
import type { AppEvent } from '../services/AppEvent'
import { EventsContext } from './contexts'

/**
 * Calls `handle` for every event. The layout effect subscribes early enough to hear also the events that the first
 * screen sends in a `useEffect`.
 */
export function useEvents(handle: (event: AppEvent) => void) {
  const events = useContext(EventsContext)
  const hear = useEffectEvent(handle)
  useLayoutEffect(() => {
    const subscription = events.subscribe((event) => hear(event))
    return () => subscription.unsubscribe()
  }, [events])
}
