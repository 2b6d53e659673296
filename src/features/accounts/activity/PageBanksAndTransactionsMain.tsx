import Card from '@mui/material/Card'
import { ActivityIcon, ArchiveIcon, BankIcon, DocumentIcon } from '../../../ui/controls/icons'
import { MenuRow } from '../../../ui/layout/MenuRow'
import { pageWalletTransactionsRouteAll } from '../../../ui/pages/dashboardRoutes'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

const entries = [
  { textId: 'global.My Banks', to: '/wallet/banks', Icon: BankIcon },
  { textId: 'All_Transactions', to: pageWalletTransactionsRouteAll, Icon: ActivityIcon },
  { textId: 'global.Archived_Transactions', to: '/wallet/transactions/archived', Icon: ArchiveIcon },
  { textId: 'global.Statements', to: '/user/statements', Icon: DocumentIcon },
] as const

const PageBanksAndTransactionsMain = () => (
  <Card component="ul" sx={{ m: 0, p: 0 }}>
    {entries.map(({ Icon, textId, to }) => (
      <MenuRow key={to} icon={<Icon />} textId={textId} to={to} />
    ))}
  </Card>
)

export default withPageDefaults()(PageBanksAndTransactionsMain)
