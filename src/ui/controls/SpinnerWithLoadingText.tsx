import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { CenteredSpinner } from './CenteredSpinner'

export const SpinnerWithLoadingText = () => (
  <>
    <CenteredSpinner />
    <Typography color="textSecondary" sx={{ mt: 2, textAlign: 'center' }}>
      <FormattedMessage id="global.Loading..." />
    </Typography>
  </>
)
