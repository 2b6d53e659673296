import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/** The save action at the right end of an app bar. */
export const PageSaveButton = ({ onClick }: Pick<ButtonProps, 'onClick'>) => (
  <Button color="info" loading={useSubmitting()} onClick={onClick}>
    <FormattedMessage id="global.Save" />
  </Button>
)
