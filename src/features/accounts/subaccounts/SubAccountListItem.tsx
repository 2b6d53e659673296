import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ListItemButton from '@mui/material/ListItemButton'
import { useContext } from 'react'
import { SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import type { UserAccount } from '../../../../contract/records'
import { UserContext } from '../../../core/contexts/contexts'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage, useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { BankIcon, CardIcon, CheckIcon, WalletIcon } from '../../../ui/controls/icons'
import { PictureMark } from '../../../ui/controls/PictureMark'
import { withClickSound } from '../../../ui/controls/withClickSound'
import { besidePicture } from '../../../ui/layout/besidePicture'
import type { Path } from '../../../ui/pages/Path'
import { Link } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { getAccountDisplayName } from '../accountNames'
import { sortBalances } from '../sortBalances'

const icons: Readonly<Record<number, typeof BankIcon>> = {
  [SUB_ACCOUNT_TYPE.SECONDARY]: WalletIcon,
  [SUB_ACCOUNT_TYPE.DEBIT_CARD]: CardIcon,
}

interface Props {
  readonly account: UserAccount
  /** The page that a tap opens. Left out on the account's own page. */
  readonly to?: Path
}

// In rem, so that with large text the money moves below the name.
const nameStyle = {
  flex: '1 1 11rem',
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 1.5,
  px: 2,
  py: 1.5,
} as const

/** Shows an account's name and number, and beside them its money with a link to its balances. */
export function SubAccountListItem({ account, to }: Props) {
  const { activeAccount } = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const isActive = account.accountID === activeAccount.accountID
  const { accountID } = account
  // Until a card's account is approved, the page of the request shows its state.
  const balancesRoute = isAccountApproved(account)
    ? expressRouteReverse('/wallet/balances/:accountID?', { accountID })
    : '/wallet/debit/request'

  const content = (
    <>
      <AccountPicture accountTypeID={account.accountTypeID} isActive={isActive} />
      <Box sx={besidePicture}>
        <Box sx={{ typography: 'subtitle1' }}>{getAccountDisplayName(formatMessage, account)}</Box>
        <Box sx={{ color: 'text.secondary', typography: 'body2' }}>{account.accountNum}</Box>
      </Box>
    </>
  )
  return (
    <Box sx={{ display: 'flex', flexWrap: 'wrap' }}>
      {to ? (
        <ListItemButton component={Link} to={to} onClick={withClickSound()} sx={nameStyle}>
          {content}
        </ListItemButton>
      ) : (
        <Box sx={nameStyle}>{content}</Box>
      )}
      <ListItemButton
        component={Link}
        to={balancesRoute}
        onClick={withClickSound()}
        sx={{ flex: '0 1 auto', display: 'block', ml: 'auto', px: 2, py: 1.5, textAlign: 'right' }}
      >
        <AccountMoney account={account} />
        <Box sx={{ color: 'info.main', typography: 'body2' }}>
          <FormattedMessage id="global.Balances" />
        </Box>
      </ListItemButton>
    </Box>
  )
}

/** All currencies in which there is money. If there is none, shows zero in the user's own currency. */
function AccountMoney({ account }: Pick<Props, 'account'>) {
  const { currency } = useContext(UserContext)
  const locale = useFormattingLocale()
  const balances = sortBalances(account.balances, currency)
  const filled = balances.filter(({ available }) => available)
  return (filled.length > 0 ? filled : balances.slice(0, 1)).map(({ available = 0, currencyCode }) => (
    <Box key={currencyCode} sx={{ typography: 'subtitle1' }}>
      {formatMoney(locale, available, currencyCode)}
    </Box>
  ))
}

function AccountPicture({ accountTypeID, isActive }: { accountTypeID: number; isActive: boolean }) {
  const formatMessage = useFormatMessage()
  const Icon = icons[accountTypeID] ?? BankIcon
  return (
    <Box sx={{ position: 'relative' }}>
      <Avatar sx={{ width: 44, height: 44, color: 'primary.main', bgcolor: 'primary.secondary' }}>
        <Icon />
      </Avatar>
      {isActive && (
        <PictureMark
          Icon={CheckIcon}
          bgcolor="secondary.secondary"
          colour="text.primary"
          title={formatMessage('Active_Account')}
        />
      )}
    </Box>
  )
}
