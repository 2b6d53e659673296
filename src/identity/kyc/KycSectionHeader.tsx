import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

/** Names a group of questions. */
export const KycSectionHeader = ({ textId }: { readonly textId: string }) => (
  <Typography
    component="h2"
    variant="subtitle2"
    color="textSecondary"
    sx={{ mt: 1, mb: 0.5, borderBottom: 1, borderColor: 'divider' }}
  >
    <FormattedMessage id={textId} />
  </Typography>
)
