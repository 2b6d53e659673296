import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/**
 * The one main action of a form, "Submit" if nothing else stands in it. It shows the wait in its own place, so that nothing
 * on the page moves.
 */
export const SubmitButton = ({
  children = <FormattedMessage id="global.Submit" />,
  ...props
}: ButtonProps) => (
  <Button fullWidth size="large" type="submit" variant="contained" {...props} loading={useSubmitting()}>
    {children}
  </Button>
)
