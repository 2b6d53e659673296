import { createContext, useContext } from 'react'
import { useStore } from '../../app/contexts/useStore'
import type { SubmittingFlag } from './SubmittingFlag'

/** Filled by `Visit`, which stands around every screen and every step of a flow. */
export const SubmittingContext = createContext(undefined as unknown as SubmittingFlag)

/** True while a request of this screen's form is under way. */
export const useSubmitting = () => useStore(useContext(SubmittingContext))

/** For work outside a form; a form marks its own submit. */
export const useMarkSubmitting = () => useContext(SubmittingContext).mark
