import { createSvgIcon } from '@mui/material/utils'

/**
 * All icons are drawn as lines on a grid of 24. An icon has the colour of the text around it. Screen readers ignore it
 * unless it has a `titleAccess`.
 *
 * @__NO_SIDE_EFFECTS__
 */
const icon = (name: string, d: string) =>
  createSvgIcon(
    <path
      d={d}
      fill="none"
      stroke="currentColor"
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.75}
    />,
    name,
  )

export const MenuIcon = icon('Menu', 'M4 7h16M4 12h16M4 17h16')
export const BackIcon = icon('Back', 'M19 12H5M11 6l-6 6 6 6')
export const ForwardIcon = icon('Forward', 'M5 12h14M13 6l6 6-6 6')
export const CloseIcon = icon('Close', 'M6 6l12 12M18 6L6 18')
export const ChevronRightIcon = icon('ChevronRight', 'M9.5 6l6 6-6 6')
export const ChevronDownIcon = icon('ChevronDown', 'M6 9.5l6 6 6-6')
export const PlusIcon = icon('Plus', 'M12 5v14M5 12h14')
export const CheckIcon = icon('Check', 'M5 12.5l4.5 4.5L19 7.5')
export const DoubleCheckIcon = icon('DoubleCheck', 'M2 12.5l4.5 4.5L16 7.5M11.5 17l10-9.5')
export const MoreIcon = icon(
  'More',
  'M11.4 5.5a.6.6 0 1 0 1.2 0 .6.6 0 1 0-1.2 0M11.4 12a.6.6 0 1 0 1.2 0 .6.6 0 1 0-1.2 0M11.4 18.5a.6.6 0 1 0 1.2 0 .6.6 0 1 0-1.2 0',
)
export const ClockIcon = icon('Clock', 'M3.5 12a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0M12 7v5.5h3.5')
/** A clock without the circle, for places that are already round. */
export const ClockHandsIcon = icon('ClockHands', 'M12 6.5V13h4')
/** Also without a circle. */
export const ExclamationIcon = icon('Exclamation', 'M12 5.5v7.5M12 18h.01')
export const RefreshIcon = icon('Refresh', 'M20 12a8 8 0 1 1-2.4-5.7L20 8.5M20 4v4.5h-4.5')
export const SearchIcon = icon('Search', 'M4.5 11a6.5 6.5 0 1 0 13 0 6.5 6.5 0 1 0-13 0M16 16l4.5 4.5')

export const SendIcon = icon('Send', 'M21 3L10 14M21 3l-7 18-4-7-7-4z')
const banknote =
  'M4.5 12.5h15A1.5 1.5 0 0 1 21 14v5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 19v-5a1.5 1.5 0 0 1 1.5-1.5zM10.5 16.5a1.5 1.5 0 1 0 3 0 1.5 1.5 0 1 0-3 0'
export const DepositIcon = icon('Deposit', `M12 2.5V9M8.8 6L12 9.2 15.2 6${banknote}`)
export const WithdrawIcon = icon('Withdraw', `M12 9.2V2.7M8.8 5.7L12 2.5l3.2 3.2${banknote}`)
export const CashInOutIcon = icon(
  'CashInOut',
  `M7.5 2.5v6.7M4.8 6.5l2.7 2.7 2.7-2.7M16.5 9.2V2.5M13.8 5.2l2.7-2.7 2.7 2.7${banknote}`,
)
/** For transfers between the user's own accounts. */
export const TransferIcon = icon(
  'Transfer',
  'M4 3.5h7.5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM12.5 13.5H20a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-7.5a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM15.5 7H18v3.5M15.8 8.7L18 10.9l2.2-2.2',
)
export const ConvertIcon = icon('Convert', 'M4 8h15M15 4l4 4-4 4M20 16H5M9 12l-4 4 4 4')
export const BankIcon = icon(
  'Bank',
  'M3 9.5L12 4l9 5.5zM5.5 12.5v5M10 12.5v5M14 12.5v5M18.5 12.5v5M3 20.5h18',
)
export const CardIcon = icon(
  'Card',
  'M5 5h14a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2zM3 10h18M7 15h3',
)
export const CashIcon = icon(
  'Cash',
  'M5 6h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2zM9.5 12a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0M6.5 12h.01M17.5 12h.01',
)
export const BillsIcon = icon('Bills', 'M6 3h12v18l-3-2-3 2-3-2-3 2zM9 8h6M9 12h6')
export const WalletIcon = icon('Wallet', 'M17 8.5v-3H6a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h14v-11H5.5M16 14h.01')
export const StoreIcon = icon(
  'Store',
  'M5.5 4h13L20 9.5a2.7 2.7 0 0 1-5.3 0 2.7 2.7 0 0 1-5.4 0 2.7 2.7 0 0 1-5.3 0zM5.5 13v7.5h13V13M10 20.5v-5h4v5',
)

export const ActivityIcon = icon('Activity', 'M8.5 6H20M8.5 12H20M8.5 18H20M4 6h.01M4 12h.01M4 18h.01')
export const ChatIcon = icon(
  'Chat',
  'M20 15.5a2 2 0 0 1-2 2H8.5L4 21V6a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2zM8.5 9h7M8.5 13h4',
)
export const HelpIcon = icon(
  'Help',
  'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M9.5 9.7a2.5 2.5 0 1 1 3.7 2.2c-.8.4-1.2 1-1.2 1.9M12 16.8h.01',
)
export const ContactIcon = icon(
  'Contact',
  'M4 14.5V12a8 8 0 0 1 16 0v2.5M7 13H5.5A1.5 1.5 0 0 0 4 14.5v3A1.5 1.5 0 0 0 5.5 19H7zM17 13h1.5a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5H17zM18.5 19c0 1.5-1.5 2.5-4 2.5H13',
)
export const SettingsIcon = icon(
  'Settings',
  'M4 7h8.5M17.5 7H20M4 17h2.5M11.5 17H20M12.5 7a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0M6.5 17a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0',
)
export const BellIcon = icon('Bell', 'M6 17v-6a6 6 0 0 1 12 0v6l1.5 1.5h-15zM10.5 21.5h3')
export const PersonIcon = icon(
  'Person',
  'M8 8a4 4 0 1 0 8 0 4 4 0 1 0-8 0M4.5 20.5c.6-4 3.6-6 7.5-6s6.9 2 7.5 6',
)
export const PeopleIcon = icon(
  'People',
  'M5.5 8a3.5 3.5 0 1 0 7 0 3.5 3.5 0 1 0-7 0M2.5 19.5c.5-3.5 3-5.2 6.5-5.2s6 1.7 6.5 5.2M15.5 4.7a3.5 3.5 0 0 1 0 6.6M18 14.8c2 .7 3.2 2.3 3.5 4.7',
)
export const BriefcaseIcon = icon(
  'Briefcase',
  'M5 7.5h14a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9.5a2 2 0 0 1 2-2zM8.5 7.5V4h7v3.5M3 13h18',
)
export const SignOutIcon = icon(
  'SignOut',
  'M14 4H6.5A1.5 1.5 0 0 0 5 5.5v13A1.5 1.5 0 0 0 6.5 20H14M10 12h11M17.5 8.5L21 12l-3.5 3.5',
)

export const ArchiveIcon = icon(
  'Archive',
  'M3.5 4.5h17V9h-17zM5 9v9.5A1.5 1.5 0 0 0 6.5 20h11a1.5 1.5 0 0 0 1.5-1.5V9M10 13h4',
)
export const UnarchiveIcon = icon(
  'Unarchive',
  'M3.5 4.5h17V9h-17zM5 9v9.5A1.5 1.5 0 0 0 6.5 20h11a1.5 1.5 0 0 0 1.5-1.5V9M12 17v-5M9.5 14l2.5-2.5 2.5 2.5',
)
export const CameraIcon = icon(
  'Camera',
  'M4 8.5A1.5 1.5 0 0 1 5.5 7H8l1.5-2.5h5L16 7h2.5A1.5 1.5 0 0 1 20 8.5v9a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 17.5zM8.5 13a3.5 3.5 0 1 0 7 0 3.5 3.5 0 1 0-7 0',
)
export const PictureIcon = icon('Picture', 'M4 5h16v14H4zM4 16l4.5-4.5 4 4L15 13l5 4.5M15.5 9h.01')
export const EditIcon = icon(
  'Edit',
  'M4 20l1-4L16.5 4.5a1.8 1.8 0 0 1 2.5 0l.5.5a1.8 1.8 0 0 1 0 2.5L8 19zM14.5 6.5l3 3',
)
export const DeleteIcon = icon(
  'Delete',
  'M4.5 7h15M9.5 7V4h5v3M6.5 7l.8 12a1.5 1.5 0 0 0 1.5 1.5h6.4a1.5 1.5 0 0 0 1.5-1.5l.8-12M10.2 11v5.5M13.8 11v5.5',
)
export const PrintIcon = icon(
  'Print',
  'M7 9V4h10v5M7 17H5.5A1.5 1.5 0 0 1 4 15.5v-5A1.5 1.5 0 0 1 5.5 9h13a1.5 1.5 0 0 1 1.5 1.5v5a1.5 1.5 0 0 1-1.5 1.5H17M7 14h10v6.5H7z',
)
export const DownloadIcon = icon(
  'Download',
  'M12 4v11M8 11l4 4 4-4M4 16v2.5A1.5 1.5 0 0 0 5.5 20h13a1.5 1.5 0 0 0 1.5-1.5V16',
)
export const DocumentIcon = icon('Document', 'M6 3.5h8l4.5 4.5v12.5H6zM14 3.5V8h4.5M9.5 12.5H15M9.5 16H15')
export const CalendarIcon = icon(
  'Calendar',
  'M6 5.5h12a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V7.5a2 2 0 0 1 2-2zM4 10h16M8 3.5v4M16 3.5v4',
)
export const LocationIcon = icon(
  'Location',
  'M12 21.5c4.5-4.6 7-8 7-11.3a7 7 0 0 0-14 0c0 3.3 2.5 6.7 7 11.3zM9.5 10a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0',
)
export const MailIcon = icon(
  'Mail',
  'M5 5.5h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7.5a2 2 0 0 1 2-2zM3.5 7.5l8.5 6 8.5-6',
)
export const PhoneIcon = icon(
  'Phone',
  'M6.5 3.5H9L10.8 8 8.5 9.7a12 12 0 0 0 5.8 5.8l1.7-2.3 4.5 1.8v2.5a2 2 0 0 1-2.2 2A16 16 0 0 1 4.5 5.7a2 2 0 0 1 2-2.2z',
)
export const MobileIcon = icon(
  'Mobile',
  'M8.5 2.5h7a2 2 0 0 1 2 2v15a2 2 0 0 1-2 2H8.5a2 2 0 0 1-2-2V4.5a2 2 0 0 1 2-2zM11 18.5h2',
)
export const PlayIcon = icon('Play', 'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M10 8.5l5.5 3.5-5.5 3.5z')

export const CheckCircleIcon = icon(
  'CheckCircle',
  'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M8 12.3l2.8 2.8L16 9.5',
)
export const ErrorIcon = icon('Error', 'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M12 7.5V13M12 16.3h.01')
export const InfoIcon = icon('Info', 'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M12 11v5.5M12 7.7h.01')
export const WarningIcon = icon('Warning', 'M12 4l9 16H3zM12 10v4.5M12 17.2h.01')
export const EyeIcon = icon(
  'Eye',
  'M2.5 12S6 5.5 12 5.5s9.5 6.5 9.5 6.5-3.5 6.5-9.5 6.5S2.5 12 2.5 12zM9 12a3 3 0 1 0 6 0 3 3 0 1 0-6 0',
)
export const EyeOffIcon = icon(
  'EyeOff',
  'M9.5 5.9A9 9 0 0 1 12 5.5c6 0 9.5 6.5 9.5 6.5a16 16 0 0 1-2.6 3.3M6.3 7.4A16 16 0 0 0 2.5 12S6 18.5 12 18.5a9 9 0 0 0 4.6-1.3M9.9 9.9a3 3 0 0 0 4.2 4.2M4 4l16 16',
)
export const LockIcon = icon(
  'Lock',
  'M7 10.5h10a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V12.5a2 2 0 0 1 2-2zM8 10.5V8a4 4 0 0 1 8 0v2.5',
)
export const ShieldIcon = icon(
  'Shield',
  'M12 3l7.5 2.5v6c0 4.6-3 7.8-7.5 9.5-4.5-1.7-7.5-4.9-7.5-9.5v-6zM8.8 12l2.3 2.3 4.2-4.5',
)
export const FingerprintIcon = icon(
  'Fingerprint',
  'M12 11.5V15c0 2.3-.6 4.4-1.7 6.2M8.2 19.4c.8-1.4 1.3-3 1.3-4.9v-3a2.5 2.5 0 0 1 5 0v3c0 2.2-.4 4.3-1.1 6.2M5.9 16.8c.4-.9.6-2 .6-3.1v-2.2a5.5 5.5 0 0 1 11 0v2.7c0 1.6-.2 3-.5 4.4M4 12.5v-1A8 8 0 0 1 16.8 5.1M19.2 8a8 8 0 0 1 .8 3.5V14',
)
export const FaceIcon = icon(
  'Face',
  'M4 8V6a2 2 0 0 1 2-2h2M16 4h2a2 2 0 0 1 2 2v2M20 16v2a2 2 0 0 1-2 2h-2M8 20H6a2 2 0 0 1-2-2v-2M8.7 9v1.3M15.3 9v1.3M12.2 9v3.8h-1M8.8 15.3c1.8 1.5 4.6 1.5 6.4 0',
)
export const GlobeIcon = icon(
  'Globe',
  'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M3 12h18M12 3c2.5 2.5 3.8 5.6 3.8 9s-1.3 6.5-3.8 9c-2.5-2.5-3.8-5.6-3.8-9S9.5 5.5 12 3z',
)
