import { useCallback, useContext, useSyncExternalStore } from 'react'
import { providedContext } from '../../app/contexts/providedContext'
import { useStore } from '../../app/contexts/useStore'
import type { VisitState } from './VisitState'

/** Filled by `Visit`, which stands around every screen and every step of a flow. */
export const VisitContext = providedContext<VisitState>()

/** True while a request of this screen's form is under way. */
export const useSubmitting = () => useStore(useContext(VisitContext))

/** In ms. */
const patience = 100

/**
 * The same for the many fields of a form: first the pressed button answers on the screen. They stay as they are when the
 * host is quick.
 */
export const useSubmittingSoon = () => {
  const { get, subscribe } = useContext(VisitContext)
  const follow = useCallback(
    (notify: () => void) =>
      subscribe(() => {
        if (get()) setTimeout(notify, patience)
        else notify()
      }),
    [get, subscribe],
  )
  return useSyncExternalStore(follow, get, get)
}

/** For work outside a form; a form marks its own submit. */
export const useMarkSubmitting = () => useContext(VisitContext).mark
