import { useCallback, useContext, useSyncExternalStore } from 'react'
import { providedContext } from '../../app/contexts/providedContext'
import { useStore } from '../../app/contexts/useStore'
import type { VisitState } from './VisitState'

/** Filled by `Visit`, which stands around every screen and every step of a flow. */
export const VisitContext = providedContext<VisitState>()

/** True while a request of this screen's form is under way. */
export const useSubmitting = () => useStore(useContext(VisitContext))

/** The same for the many fields of a form: they follow when the pressed button has answered on the screen. */
export const useSubmittingSoon = () => {
  const { get, subscribe } = useContext(VisitContext)
  const follow = useCallback(
    (notify: () => void) =>
      subscribe(() => {
        if (get()) requestAnimationFrame(() => requestAnimationFrame(notify))
        else notify()
      }),
    [get, subscribe],
  )
  return useSyncExternalStore(follow, get, get)
}

/** For work outside a form; a form marks its own submit. */
export const useMarkSubmitting = () => useContext(VisitContext).mark
