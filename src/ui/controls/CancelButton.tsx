import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/** Takes back what the user has begun. Disabled while a request is running, because that can't be taken back. */
export const CancelButton = ({
  children = <FormattedMessage id="global.Cancel" />,
  ...props
}: ButtonProps) => (
  <Button {...props} disabled={useSubmitting()}>
    {children}
  </Button>
)
