import type { ButtonProps } from '@mui/material/Button'
import { useTransition } from 'react'
import { Button } from '../../ui/controls/Button'

interface Props extends ButtonProps {
  readonly onClick: () => Promise<void>
}

/** Shows that it waits until `onClick` has ended. */
export function WaitingButton({ onClick, ...rest }: Props) {
  const [isWaiting, startWaiting] = useTransition()
  return <Button {...rest} loading={isWaiting} onClick={() => startWaiting(onClick)} />
}
