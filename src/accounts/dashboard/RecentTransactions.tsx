/*
 * Lists what `useDashboardTransactions` returns, each transaction in a row that can be swiped to
 * the archive. Archived transactions may stand among the live ones; they keep their rows but do
 * not count as content, so the empty message depends on the live ones alone.
 */
import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import Divider from '@mui/material/Divider'
import List from '@mui/material/List'
import Typography from '@mui/material/Typography'
import { useId } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { ActivityIcon, ChevronRightIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { pageWalletTransactionsRouteAll } from '../../ui/pages/dashboardRoutes'
import { useHasPage } from '../../ui/pages/HasPageContext'
import { SwipeToArchiveRow } from '../archive/SwipeToArchiveRow'
import { TransactionListItem } from '../transactions/TransactionListItem'
import { useDashboardTransactions } from './useDashboardTransactions'

/** The latest that happened on the active account. */
export function RecentTransactions() {
  const hasPage = useHasPage()
  const titleId = useId()
  const transactions = useDashboardTransactions()
  // -1 when the list is empty or holds archived transactions only; both cases bring up the empty
  // message.
  const firstLive = transactions.findIndex(({ archived }) => archived === 0)
  // No divider belongs above the first live row, even if archived ones precede it: for archived,
  // live, live, `firstLive` is 1 and only the row at index 2 gets one. Keys are transaction IDs,
  // so a row keeps its identity and state when its `archived` flag changes or a neighbour comes or
  // goes.
  return (
    <Box component="section" aria-labelledby={titleId}>
      <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 }}>
        <Typography id={titleId} component="h2" variant="h6">
          <FormattedMessage id="global.Recent Transactions" />
        </Typography>
        {hasPage(pageWalletTransactionsRouteAll) && (
          <ButtonLink endIcon={<ChevronRightIcon />} to={pageWalletTransactionsRouteAll} sx={{ mr: -1.5 }}>
            <FormattedMessage id="global.All" />
          </ButtonLink>
        )}
      </Box>
      <Card>
        {firstLive < 0 && (
          <MessagePanel icon={<ActivityIcon />}>
            <FormattedMessage id="global.No_transactions_to_display" />
          </MessagePanel>
        )}
        <List disablePadding>
          {transactions.map((transaction, index) => (
            <Box key={transaction.transID} component="li">
              <SwipeToArchiveRow transaction={transaction}>
                {index > firstLive && <Divider sx={{ ml: 9 }} />}
                <TransactionListItem transaction={transaction} />
              </SwipeToArchiveRow>
            </Box>
          ))}
        </List>
      </Card>
    </Box>
  )
}
