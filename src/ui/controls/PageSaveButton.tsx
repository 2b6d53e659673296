import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'

/** Saves the form with this id. Shown at the right end of an app bar. */
export const PageSaveButton = ({ form }: { readonly form: string }) => (
  <Button color="info" form={form} loading={useSubmitting()} type="submit" sx={{ mr: -2 }}>
    <FormattedMessage id="global.Save" />
  </Button>
)
