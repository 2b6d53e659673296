import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/** The main button of a form. While it waits, its spinner replaces the text, so nothing on the page moves. */
export const SubmitButton = ({
  children = <FormattedMessage id="global.Submit" />,
  ...props
}: ButtonProps) => (
  <Button fullWidth size="large" type="submit" variant="contained" {...props} loading={useSubmitting()}>
    {children}
  </Button>
)
