import { useApolloClient, useFragment } from '@apollo/client/react'
import { useContext, useState } from 'react'
import { ArchivedTransactions } from '../../../../contract/documents/fragments.graphql'
import type { AccountTransaction } from '../../../../contract/records'
import { UserContext } from '../../../core/contexts/contexts'
import { firstCursor } from '../../../core/graphql/makeCache'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ArchiveIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { LongList } from '../../../ui/layout/LongList'
import { MoreRow } from '../../../ui/layout/MoreRow'
import { PageSheet } from '../../../ui/layout/Sheet'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { TransactionListItem } from '../transactions/TransactionListItem'
import { loadArchivedTransactions } from './loadArchivedTransactions'

/** A transaction, or the cursor for loading the next ones. */
type Row = AccountTransaction | number

const keyOf = (row: Row) => (typeof row === 'number' ? `after ${row}` : row.transID)

/** The archived transactions of all accounts. The page of each transaction can restore it. */
function ArchivedTransactionsMain() {
  const { id: userID } = useContext(UserContext)
  const client = useApolloClient()
  const { data } = useFragment({ ...ArchivedTransactions, from: `User:${userID}` })
  const [cursor, setCursor] = useState(firstCursor)
  const known = (data.archivedTransactions ?? []) as readonly AccountTransaction[]
  const rows: readonly Row[] = cursor > 0 ? [...known, cursor] : known
  return (
    <PageSheet>
      {rows.length === 0 && (
        <MessagePanel icon={<ArchiveIcon />}>
          <FormattedMessage id="global.No_archived_transactions" />
        </MessagePanel>
      )}
      <LongList items={rows} keyOf={keyOf}>
        {(row) =>
          typeof row === 'number' ? (
            <MoreRow load={async () => setCursor(await loadArchivedTransactions(client, userID, row))} />
          ) : (
            <li>
              <TransactionListItem transaction={row} />
            </li>
          )
        }
      </LongList>
    </PageSheet>
  )
}

export default withPageDefaults({ containerWrap: false })(ArchivedTransactionsMain)
