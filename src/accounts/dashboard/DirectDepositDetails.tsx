/*
 * Shows the routing number from the edition's settings beside the account number, which stays
 * masked until the eye button is pressed.
 */
import Box from '@mui/material/Box'
import { type ReactNode, useContext, useState } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from '../../ui/controls/IconButton'
import { EyeIcon, EyeOffIcon } from '../../ui/controls/icons'

/** What an employer needs to pay wages onto the card. */
export function DirectDepositDetails({ accountNumber }: { readonly accountNumber: number }) {
  const { DIRECT_DEPOSIT_ROUTING_NUMBER } = useContext(MetadataContext).appSettings
  // Kept in this component alone, so the number is masked again whenever the component is mounted
  // anew.
  const [isMasked, setMasked] = useState(true)
  const formatMessage = useFormatMessage()
  // 0 stands for no account number. It reads N/A, is never masked and gets no eye button.
  const number = accountNumber ? String(accountNumber) : 'N/A'
  // 123456789012 is masked as 1234xxxxxxxx. The x's are always eight, whatever the length of the
  // number.
  return (
    <Box sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
      <Fact label={<FormattedMessage id="global.Routing Number" />}>{DIRECT_DEPOSIT_ROUTING_NUMBER}</Fact>
      <Fact label={<FormattedMessage id="Direct_Deposit_Acct_Num" />}>
        {isMasked && accountNumber ? `${number.slice(0, 4)}xxxxxxxx` : number}
      </Fact>
      {accountNumber !== 0 && (
        <IconButton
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

/**
 * Equal `flex` lets both facts share the width that the button leaves.
 */
const Fact = ({ children, label }: { readonly children: ReactNode; readonly label: ReactNode }) => (
  <Box sx={{ flex: 1 }}>
    <Box sx={{ color: 'text.secondary', typography: 'body2' }}>{label}</Box>
    <Box sx={{ typography: 'subtitle1' }}>{children}</Box>
  </Box>
)
