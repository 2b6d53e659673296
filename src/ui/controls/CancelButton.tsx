import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/** Takes back what its user has begun, "Cancel" if nothing else stands in it. What is sent can't be taken back. */
export const CancelButton = ({
  children = <FormattedMessage id="global.Cancel" />,
  ...props
}: ButtonProps) => (
  <Button {...props} disabled={useSubmitting()}>
    {children}
  </Button>
)
