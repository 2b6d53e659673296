import Box from '@mui/material/Box'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

/** Names the bank that issues the card. Shown wherever the card's money is shown. */
export const DebitCardDisclaimer = () => (
  <Box
    sx={{ pt: 2, color: 'text.secondary', textAlign: 'center', textWrap: 'balance', typography: 'caption' }}
  >
    <FormattedMessage id="Debit_Card_Rerari_Bank" />
  </Box>
)
