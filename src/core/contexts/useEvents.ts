import { useContext, useEffectEvent, useLayoutEffect } from 'react'
import type { AppEvent } from '../services/AppEvent'
import { EventsContext } from './contexts'

/** Hears every event of the bus, also those that the first screen sends in a `useEffect`: it listens before that runs. */
export function useEvents(handle: (event: AppEvent) => void) {
  const events = useContext(EventsContext)
  const hear = useEffectEvent(handle)
  useLayoutEffect(() => {
    const subscription = events.subscribe((event) => hear(event))
    return () => subscription.unsubscribe()
  }, [events])
}
