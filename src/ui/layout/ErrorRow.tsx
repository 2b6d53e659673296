import Alert from '@mui/material/Alert'
import type { ReactNode } from 'react'

interface Props {
  readonly errorText?: ReactNode
  /** Nothing has failed: the user only has to know. */
  readonly isInfo?: boolean
}

const scrollIntoView = (element: HTMLElement | null) =>
  element?.scrollIntoView({ behavior: 'smooth', block: 'nearest' })

/** Says among the rows of a page what came of its last action, and scrolls itself into view. */
export function ErrorRow({ errorText, isInfo = false }: Props) {
  if (!errorText) return null
  return (
    <Alert ref={scrollIntoView} id="wallet-error-row" severity={isInfo ? 'info' : 'error'} sx={{ my: 1 }}>
      {errorText}
    </Alert>
  )
}
