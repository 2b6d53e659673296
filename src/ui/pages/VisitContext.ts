import { createContext, useCallback, useContext, useSyncExternalStore } from 'react'
import { useStore } from '../../core/services/useStore'
import { VisitState } from './VisitState'

/** Filled by `Visit`, which stands around every screen and every step of a flow. Nothing is sent from elsewhere. */
export const VisitContext = createContext(new VisitState(() => {}))

/** True while a request of this screen's form is under way. For all buttons: they follow at once. */
export const useSubmitting = () => useStore(useContext(VisitContext))

/** False while something is under way that leaving the screen would not stop. For the Cancel of a flow. */
export const useCanCancel = () => {
  const { canCancel, subscribe } = useContext(VisitContext)
  return useStore({ get: canCancel, subscribe })
}

/** The same, until that has taken long. For the ways out of a page. */
export const useCanLeave = () => {
  const { canLeave, subscribe } = useContext(VisitContext)
  return useStore({ get: canLeave, subscribe })
}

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
