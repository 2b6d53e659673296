import { createContext, type ReactNode, useContext, useState } from 'react'
import { CaptureErrorContext } from '../../app/contexts/contexts'
import { useStore } from '../../app/contexts/useStore'
import { SubmittingFlag } from './SubmittingFlag'

/** Filled by `SubmittingContextProvider`, which the providers root mounts once. */
export const SubmittingContext = createContext(undefined as unknown as SubmittingFlag)

export function SubmittingContextProvider({ children }: { readonly children: ReactNode }) {
  const captureError = useContext(CaptureErrorContext)
  const [flag] = useState(() => new SubmittingFlag(captureError))
  return <SubmittingContext value={flag}>{children}</SubmittingContext>
}

/** True while any form's request is under way. */
export const useSubmitting = () => useStore(useContext(SubmittingContext))

/** For work outside a form; a form marks its own submit. */
export const useMarkSubmitting = () => useContext(SubmittingContext).mark
