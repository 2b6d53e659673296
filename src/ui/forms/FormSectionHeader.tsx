import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

/** Names a group of questions. */
export const FormSectionHeader = ({ textId }: { readonly textId: string }) => (
  <Typography component="h2" variant="h5" sx={{ mt: 2, mb: 0.5 }}>
    <FormattedMessage id={textId} />
  </Typography>
)
