import { useContext } from 'react'
import { providedContext } from '../../app/contexts/providedContext'
import { useStore } from '../../app/contexts/useStore'
import type { VisitState } from './VisitState'

/** Filled by `Visit`, which stands around every screen and every step of a flow. */
export const VisitContext = providedContext<VisitState>()

/** True while a request of this screen's form is under way. */
export const useSubmitting = () => useStore(useContext(VisitContext))

/** For work outside a form; a form marks its own submit. */
export const useMarkSubmitting = () => useContext(VisitContext).mark
