import { createContext, useCallback, useContext, useSyncExternalStore } from 'react'
import { useStore } from '../../core/services/useStore'
import { VisitState } from './VisitState'

/** `Visit` provides this for every screen and every step of a flow. Requests are only sent from there. */
export const VisitContext = createContext(new VisitState(() => {}))

/** True while a request of this screen is running. For buttons, which change at once. */
export const useSubmitting = () => useStore(useContext(VisitContext))

/** False while a request is running that goes on even if the user leaves. For the Cancel of a flow. */
export const useCanCancel = () => {
  const { canCancel, subscribe } = useContext(VisitContext)
  return useStore({ get: canCancel, subscribe })
}

/** The same, but true again after 30 seconds. For the ways out of a page. */
export const useCanLeave = () => {
  const { canLeave, subscribe } = useContext(VisitContext)
  return useStore({ get: canLeave, subscribe })
}

/** In ms. */
const patience = 100

/**
 * Like `useSubmitting`, but a little later. For the fields of a form: the pressed button reacts first, and if the host
 * answers quickly, the fields don't change at all.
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

/** For requests outside a form. A form marks its own submit. */
export const useMarkSubmitting = () => useContext(VisitContext).mark
