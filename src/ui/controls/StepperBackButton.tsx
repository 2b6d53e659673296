import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'
import { BackIcon } from './icons'
import { useGoBack } from './useGoBack'

type Props = Pick<ButtonProps, 'children' | 'onClick'>

/** Leads to the step before; without an own `onClick` that is the previous page of the history. */
export function StepperBackButton({ children, onClick }: Props) {
  const goBack = useGoBack()
  return (
    <Button
      id="prev"
      variant="outlined"
      disabled={useSubmitting()}
      onClick={onClick ?? goBack}
      startIcon={<BackIcon />}
    >
      {children ?? <FormattedMessage id="global.Back" />}
    </Button>
  )
}
