import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext } from '../app/contexts/contexts'
import { APP_ID_ORVEL, APP_ID_QUARRIN, APP_ID_TARNEL } from '../locale/editions/appIds'
import { FormattedMessage } from '../locale/messages/FormattedMessage'

/** As the cardholder agreement of the edition calls its card; the others have one agreement. */
const cardNames: Readonly<Record<number, string>> = {
  [APP_ID_TARNEL]: 'Tarnel Staffing and Tolvana',
  [APP_ID_QUARRIN]: 'Quarrin Staffing and Tolvana',
  [APP_ID_ORVEL]: 'Orvel Pay Visa®',
}

/** Which bank issues the card. It stands wherever the card's money is shown. */
export function DebitCardDisclaimer() {
  const { appId } = useContext(MetadataContext)
  const card = cardNames[appId] ?? 'Orvel Visa®'
  return (
    <Box
      sx={{ pt: 2, color: 'text.secondary', textAlign: 'center', textWrap: 'balance', typography: 'caption' }}
    >
      <FormattedMessage id="Debit_Card_Rerari_Bank" values={{ card }} />
    </Box>
  )
}
