import Box from '@mui/material/Box'
import { type ReactNode, useContext, useState } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButton } from '../../../ui/controls/IconButton'
import { EyeIcon, EyeOffIcon } from '../../../ui/controls/icons'
import { tileOnColour } from '../../../ui/layout/onColour'

/** What an employer needs to pay wages to the card. */
export function DirectDepositDetails({ accountNumber }: { readonly accountNumber: number }) {
  const { DIRECT_DEPOSIT_ROUTING_NUMBER } = useContext(MetadataContext).appSettings
  const [isMasked, setMasked] = useState(true)
  const formatMessage = useFormatMessage()
  const number = accountNumber ? String(accountNumber) : 'N/A'
  return (
    <Box
      sx={{
        display: 'flex',
        flexWrap: 'wrap',
        alignItems: 'end',
        gap: 2,
        px: 2,
        py: 1,
        borderRadius: 1,
        bgcolor: tileOnColour,
      }}
    >
      <Fact label={<FormattedMessage id="global.Routing Number" />}>{DIRECT_DEPOSIT_ROUTING_NUMBER}</Fact>
      <Fact label={<FormattedMessage id="Direct_Deposit_Acct_Num" />}>
        {isMasked && accountNumber ? `${number.slice(0, 4)}xxxxxxxx` : number}
      </Fact>
      {accountNumber !== 0 && (
        <IconButton
          color="inherit"
          edge="end"
          aria-label={formatMessage('Direct_Deposit_Acct_Num')}
          aria-pressed={!isMasked}
          onClick={() => setMasked(!isMasked)}
        >
          {isMasked ? <EyeIcon /> : <EyeOffIcon />}
        </IconButton>
      )}
    </Box>
  )
}

const Fact = ({ children, label }: { readonly children: ReactNode; readonly label: ReactNode }) => (
  <Box sx={{ flex: '1 1 6rem' }}>
    <Box sx={{ typography: 'caption' }}>{label}</Box>
    <Box sx={{ typography: 'subtitle1' }}>{children}</Box>
  </Box>
)
