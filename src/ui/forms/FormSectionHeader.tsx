import Typography from '@mui/material/Typography'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

/** The title of a group of fields. */
export const FormSectionHeader = ({ textId }: { readonly textId: MessageId }) => (
  <Typography component="h2" variant="h5" sx={{ mt: 2, mb: 0.5 }}>
    <FormattedMessage id={textId} />
  </Typography>
)
