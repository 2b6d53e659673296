import Alert from '@mui/material/Alert'
import { type ReactNode, useCallback } from 'react'

interface Props {
  readonly errorText?: ReactNode
  /** Nothing has failed: the user only has to know. */
  readonly isInfo?: boolean
}

/** Says among the rows of a page what came of its last action, and scrolls itself into view. */
export function ErrorRow({ errorText, isInfo = false }: Props) {
  const showItself = useCallback(
    (element: HTMLElement | null) => element?.scrollIntoView({ behavior: 'smooth', block: 'nearest' }),
    [],
  )
  if (!errorText) return null
  return (
    <Alert ref={showItself} id="wallet-error-row" severity={isInfo ? 'info' : 'error'} sx={{ my: 1 }}>
      {errorText}
    </Alert>
  )
}
