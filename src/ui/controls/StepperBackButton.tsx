import type { ReactNode } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { Path } from '../pages/Path'
import { useWayBack } from '../pages/useWayBack'
import { useCanCancel, useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'
import { BackIcon } from './icons'
import { StepperSlot } from './StepperSlot'
import { useGoBack } from './useGoBack'

interface Props {
  readonly children?: ReactNode
  readonly onClick?: () => void
  /** The previous step, if this may not be the previous page in the history. */
  readonly to?: Path
}

/** Goes to the previous step. Without `to` or `onClick`, this is the previous page in the history. */
export function StepperBackButton({ children, to, ...props }: Props) {
  const goBack = useGoBack(to)
  const { onClick = goBack } = props
  useWayBack(useCanCancel(), onClick, 'step')
  return (
    <StepperSlot>
      <Button
        id="prev"
        variant="outlined"
        disabled={useSubmitting()}
        onClick={onClick}
        startIcon={<BackIcon />}
      >
        {children ?? <FormattedMessage id="global.Back" />}
      </Button>
    </StepperSlot>
  )
}
