import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../forms/SubmittingContext'
import { Button } from './Button'
import { BackIcon } from './icons'

type Props = Pick<ButtonProps, 'children' | 'onClick'>

/** Leads to the step before; without an own `onClick` that is the previous page of the history. */
export const StepperBackButton = ({ children, onClick = () => globalThis.history.back() }: Props) => (
  <Button id="prev" color="info" disabled={useSubmitting()} onClick={onClick} startIcon={<BackIcon />}>
    {children ?? <FormattedMessage id="global.Back" />}
  </Button>
)
