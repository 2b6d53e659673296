import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { IconButtonLink } from '../../../ui/controls/IconButtonLink'
import { ConvertIcon } from '../../../ui/controls/icons'
import { tileOnColour } from '../../../ui/layout/onColour'
import { Balance } from '../balances/Balance'
import { CurrencySwitch } from '../balances/CurrencySwitch'
import { convertRoute } from '../balances/currencyRoutes'
import { isUserVerified } from '../isUserVerified'
import { AccountSwitch } from './AccountSwitch'

interface Props {
  readonly currencyCode: string
  readonly onCurrencyChange: (currencyCode: string) => void
}

/** The balance of the active account in the chosen currency. */
export function BalanceHeader({ currencyCode, onCurrencyChange }: Props) {
  const edition = useContext(MetadataContext)
  const user = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const { activeAccount } = user
  const balance = activeAccount.balances.find((one) => one.currencyCode === currencyCode)
  const isVerified = isUserVerified(user, edition)

  return (
    <Box sx={{ mb: 1 }}>
      <AccountSwitch />
      <Balance
        hidesCode
        amount={balance?.available}
        currencyCode={currencyCode}
        fontSize={48}
        isLocked={user.auth.locked}
      />
      <Box sx={{ display: 'flex', flexWrap: 'wrap', gap: 1, mt: 1.5 }}>
        <CurrencySwitch currencyCode={currencyCode} onChange={onCurrencyChange} />
        {!edition.hasOnlyCash && isVerified && (
          <IconButtonLink
            aria-label={formatMessage('global.Convert')}
            color="inherit"
            to={convertRoute(currencyCode)}
            sx={{ bgcolor: tileOnColour }}
          >
            <ConvertIcon />
          </IconButtonLink>
        )}
        {isVerified && (
          <ButtonLink color="inherit" to="/wallet/request-money" sx={{ px: 2, bgcolor: tileOnColour }}>
            <FormattedMessage id="global.Request_Money" />
          </ButtonLink>
        )}
      </Box>
    </Box>
  )
}
