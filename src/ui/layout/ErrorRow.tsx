import Alert from '@mui/material/Alert'
import type { ReactNode } from 'react'

interface Props {
  readonly errorText?: ReactNode
  /** Shows information instead of an error. */
  readonly isInfo?: boolean
}

const scrollIntoView = (element: HTMLElement | null) =>
  element?.scrollIntoView({ behavior: 'smooth', block: 'nearest' })

/** Shows the result of the last action among the rows of a page, and scrolls to it. */
export function ErrorRow({ errorText, isInfo = false }: Props) {
  if (!errorText) return null
  return (
    <Alert ref={scrollIntoView} id="wallet-error-row" severity={isInfo ? 'info' : 'error'} sx={{ my: 1 }}>
      {errorText}
    </Alert>
  )
}
