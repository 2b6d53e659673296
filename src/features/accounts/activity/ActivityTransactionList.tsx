import { useApolloClient } from '@apollo/client/react'
import { useContext, useState } from 'react'
import { ArchivedTransactions } from '../../../../contract/documents/fragments.graphql'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ActivityIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { LongList } from '../../../ui/layout/LongList'
import { TransactionRow } from '../archive/TransactionRow'
import { ActivitySectionRow } from './ActivitySectionRow'
import { type ActivityRow, activityRows } from './activityRows'
import type { ActivityTab } from './activityTabs'

const keyOf = (row: ActivityRow) => ('transID' in row ? `${row.transID}-${row.transStateID}` : row.key)

const drawRow = (row: ActivityRow) =>
  'transID' in row ? <TransactionRow transaction={row} /> : <ActivitySectionRow row={row} />

/**
 * The transactions that were archived since the list was opened. Their rows stay collapsed in their places, and Undo
 * expands them.
 */
const useArchivedHere = () => {
  const { activeAccount, id } = useContext(UserContext)
  const { cache } = useApolloClient()
  const archived =
    cache.readFragment({ id: `User:${id}`, ...ArchivedTransactions })?.archivedTransactions ?? []
  const [before] = useState(() => new Set(archived.map(({ transID }) => transID)))
  return archived.filter(
    ({ accountID, transID }) => accountID === activeAccount.accountID && !before.has(transID),
  )
}

/** The transactions of the active account by state. Each section loads older ones as the user scrolls. */
export function ActivityTransactionList({ tab }: { readonly tab: ActivityTab }) {
  const { activeAccount } = useContext(UserContext)
  const rows = activityRows(activeAccount, useArchivedHere(), tab)
  const isEmpty = rows.every((row) => 'transID' in row && row.archived === 1)
  return (
    <>
      {isEmpty && (
        <MessagePanel icon={<ActivityIcon />}>
          <FormattedMessage
            id={
              activeAccount.transactions.length > 0
                ? 'No_Transactions_To_Display'
                : 'global.No_recent_transactions'
            }
          />
        </MessagePanel>
      )}
      <LongList items={rows} keyOf={keyOf}>
        {drawRow}
      </LongList>
    </>
  )
}
