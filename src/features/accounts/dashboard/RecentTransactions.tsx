import List from '@mui/material/List'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { ActivityIcon, ChevronRightIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { SheetSection } from '../../../ui/layout/SheetSection'
import { pageWalletTransactionsRouteAll } from '../../../ui/pages/dashboardRoutes'
import { TransactionRow } from '../archive/TransactionRow'
import { useDashboardTransactions } from './useDashboardTransactions'

/** The latest transactions of the active account. */
export function RecentTransactions() {
  const transactions = useDashboardTransactions()
  const isEmpty = transactions.every(({ archived }) => archived === 1)
  return (
    <SheetSection
      titleId="global.Recent Transactions"
      action={
        <ButtonLink
          endIcon={<ChevronRightIcon />}
          to={pageWalletTransactionsRouteAll}
          sx={{ ml: 'auto', mr: -1.5 }}
        >
          <FormattedMessage id="global.All" />
        </ButtonLink>
      }
    >
      {isEmpty && (
        <MessagePanel icon={<ActivityIcon />}>
          <FormattedMessage id="global.No_transactions_to_display" />
        </MessagePanel>
      )}
      <List disablePadding>
        {transactions.map((transaction) => (
          <TransactionRow key={transaction.transID} transaction={transaction} />
        ))}
      </List>
    </SheetSection>
  )
}
