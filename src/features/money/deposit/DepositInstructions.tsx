import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DoneNextButtonWrapper } from '../../../ui/controls/DoneNextButtonWrapper'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

/** Explains how to send pesos from a Mexican bank. */
function DepositInstructions() {
  const { CLABE, CLABE_BANK } = useContext(MetadataContext).appSettings
  return (
    <Stack sx={{ gap: 2 }}>
      <Typography component="h2" variant="h5">
        <FormattedMessage id="Deposit_Instructions_Mexican_Bank" />
      </Typography>
      <div>
        <FormattedMessage id="Register_Clabe_Text" />
      </div>
      <RowsContainer>
        <div>{CLABE_BANK}</div>
        <Box sx={{ typography: 'subtitle1', overflowWrap: 'anywhere' }}>{`CLABE: ${CLABE}`}</Box>
        <FormattedMessage id="Mexican_Bank_Beneficiary" />
      </RowsContainer>
      {(
        ['Transfer_Clabe_Text', 'Include_Mobile_Number_As_Reference', 'Mexican_Bank_Delay_Notice'] as const
      ).map((id) => (
        <div key={id}>
          <FormattedMessage id={id} />
        </div>
      ))}
      <DoneNextButtonWrapper to="/" />
    </Stack>
  )
}

export default withPageDefaults()(DepositInstructions)
