import Alert from '@mui/material/Alert'
import { type ReactNode, useCallback } from 'react'

/** Says among the rows of a page why its last action failed, and scrolls itself into view. */
export function ErrorRow({ errorText }: { readonly errorText?: ReactNode }) {
  const showItself = useCallback(
    (element: HTMLElement | null) => element?.scrollIntoView({ behavior: 'smooth', block: 'nearest' }),
    [],
  )
  if (!errorText) return null
  return (
    <Alert ref={showItself} id="wallet-error-row" severity="error" sx={{ my: 1 }}>
      {errorText}
    </Alert>
  )
}
