import type { ButtonProps } from '@mui/material/Button'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/** The one main action of a form. It shows the wait in its own place, so that nothing on the page moves. */
export const SubmitButton = (props: ButtonProps) => (
  <Button fullWidth size="large" type="submit" variant="contained" {...props} loading={useSubmitting()} />
)
