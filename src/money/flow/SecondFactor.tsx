import { createContext, type ReactNode, useState } from 'react'

interface SecondFactor {
  /** A code was verified during this visit of the flow. */
  readonly isVerified: boolean
  readonly markVerified: () => void
}

export const SecondFactorContext = createContext<SecondFactor>({ isVerified: false, markVerified: () => {} })

/** Stands around a flow: whoever has proved themselves once is not asked again before leaving it. */
export function SecondFactorProvider({ children }: { readonly children: ReactNode }) {
  const [isVerified, setVerified] = useState(false)
  return (
    <SecondFactorContext value={{ isVerified, markVerified: () => setVerified(true) }}>
      {children}
    </SecondFactorContext>
  )
}
