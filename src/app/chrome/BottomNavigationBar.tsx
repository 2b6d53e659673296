import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { type ReactNode, useContext } from 'react'
import { SUB_ACCOUNT_TYPE } from '../../../contract/enumerations'
import { isAccountApproved } from '../../../contract/isAccountApproved'
import { isUserInUS } from '../../../contract/isUserInUS'
import type { MessageId } from '../../../contract/MessageId'
import type { UserAccount } from '../../../contract/records'
import { MetadataContext, UserContext } from '../../core/contexts/contexts'
import { useOpenAccount } from '../../features/accounts/useOpenAccount'
import { useAwaitedAccountID } from '../../features/accounts/useSwitchAccount'
import { cardRequestRoute } from '../../features/cards/request/cardRequestPages'
import { useChat } from '../../features/support/chat/ChatProvider'
import { UnreadBadge } from '../../features/support/chat/UnreadBadge'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import {
  BillsIcon,
  BriefcaseIcon,
  CardIcon,
  CashIcon,
  ChatIcon,
  ContactIcon,
  SendIcon,
} from '../../ui/controls/icons'
import { Spinner } from '../../ui/controls/Spinner'
import { withClickSound } from '../../ui/controls/withClickSound'
import { wideScreen } from '../../ui/layout/theme'
import { bottomNavigationHeight, bottomNavigationStyle } from '../../ui/layout/useHasBottomNavigation'
import { useLocation } from '../../ui/pages/router'

interface Tab {
  readonly id: 'home' | 'card' | 'cash' | 'send' | 'bills' | 'contact' | 'chat'
  readonly icon: ReactNode
  readonly labelId: MessageId
  readonly open: () => void
}

/** The main pages for signed-in users. Card and Cash also switch to their account. */
export default function BottomNavigationBar() {
  const chat = useChat()
  const openAccount = useOpenAccount()
  const awaitedAccountID = useAwaitedAccountID()
  const metadata = useContext(MetadataContext)
  const user = useContext(UserContext)
  const [path, navigate] = useLocation()

  const accountOf = (accountTypeID: number) =>
    user.accounts.find((account) => account.accountTypeID === accountTypeID)

  const openTab = (accountTypeID: number) => {
    const account = accountOf(accountTypeID)
    if (accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD && !isAccountApproved(account)) {
      navigate(cardRequestRoute)
      return
    }
    const showHome = () => navigate('/dashboard')
    if (account) void openAccount(account.accountID, showHome)
    else showHome()
  }

  const tabs: readonly (Tab | false | undefined)[] = [
    metadata.hasLegalCases && {
      id: 'home',
      icon: <BriefcaseIcon />,
      labelId: 'global.Home',
      open: () => navigate('/dashboard/cases'),
    },
    metadata.canHaveDebitCard &&
      isUserInUS(user) && {
        id: 'card',
        icon: <CardIcon />,
        labelId: 'Card',
        open: () => openTab(SUB_ACCOUNT_TYPE.DEBIT_CARD),
      },
    {
      id: 'cash',
      icon: <CashIcon />,
      labelId: 'global.Cash',
      open: () => openTab(SUB_ACCOUNT_TYPE.PRIMARY),
    },
    {
      id: 'send',
      icon: <SendIcon />,
      labelId: 'global.Send',
      open: () => navigate('/wallet/send-money'),
    },
    !metadata.disablePayBills && {
      id: 'bills',
      icon: <BillsIcon />,
      labelId: 'Pay_Bills',
      open: () => navigate('/wallet/pay-bills/general'),
    },
    metadata.isHelpedByPhone && {
      id: 'contact',
      icon: <ContactIcon />,
      labelId: 'global.Contact Us',
      open: () => navigate('/help'),
    },
    metadata.canHaveChat && {
      id: 'chat',
      icon: (
        <UnreadBadge count={chat?.unread ?? 0}>
          <ChatIcon />
        </UnreadBadge>
      ),
      labelId: 'global.Chat',
      open: () => navigate('/chat/channels'),
    },
  ]
  const tabOf = (account: Pick<UserAccount, 'isDebit'>) => (account.isDebit ? 'card' : 'cash')
  const accountTab = tabOf(user.activeAccount)
  const awaited = user.accounts.find(({ accountID }) => accountID === awaitedAccountID)
  const selected = path.includes('/cases') ? 'home' : accountTab

  return (
    <Box component="nav" sx={bottomNavigationStyle}>
      {/* With large text the tabs don't fit side by side, so the bar scrolls. */}
      <Box
        sx={{
          display: 'flex',
          width: 'max-content',
          minWidth: '100%',
          height: bottomNavigationHeight,
          pb: 'env(safe-area-inset-bottom, 0px)',
          px: 0.5,
          [wideScreen]: { justifyContent: 'center' },
        }}
      >
        {tabs.map(
          (tab) =>
            tab && (
              <TabButton
                key={tab.id}
                {...tab}
                icon={awaited && tab.id === tabOf(awaited) ? <Spinner color="inherit" size={24} /> : tab.icon}
                isSelected={tab.id === selected}
              />
            ),
        )}
      </Box>
    </Box>
  )
}

const TabButton = ({ icon, isSelected, labelId, open }: Tab & { readonly isSelected: boolean }) => (
  <ButtonBase
    aria-current={isSelected ? 'page' : undefined}
    onClick={withClickSound(open)}
    sx={{
      flex: '1 0 auto',
      flexDirection: 'column',
      gap: 0.5,
      minWidth: 62,
      px: 0.5,
      borderRadius: 1,
      color: isSelected ? 'primary.dark' : 'text.secondary',
      typography: 'caption',
      fontWeight: isSelected ? 800 : 600,
      '&.Mui-focusVisible': { outlineOffset: -4 },
      [wideScreen]: { flex: '0 0 136px' },
    }}
  >
    <Box
      component="span"
      sx={{
        display: 'grid',
        placeItems: 'center',
        width: 56,
        height: 32,
        borderRadius: 1,
        bgcolor: isSelected ? 'primary.secondary' : undefined,
        '& svg': { fontSize: 24 },
      }}
    >
      {icon}
    </Box>
    <FormattedMessage id={labelId} />
  </ButtonBase>
)
