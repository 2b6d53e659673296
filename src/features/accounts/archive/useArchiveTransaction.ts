import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { EventsContext } from '../../../core/contexts/contexts'
import { archiveTransaction } from './archiveTransaction'

/** Archives or restores a transaction and tells the user, who can undo this once. */
export const useArchiveTransaction = () => {
  const client = useApolloClient()
  const events = useContext(EventsContext)

  const archive = async (
    transID: number,
    archived: boolean,
    undo?: { readonly doUndo: () => void; readonly takesFocus: boolean },
  ) => {
    const ending = await archiveTransaction(client, transID, archived)
    if (ending === 'done') {
      events.next({ name: 'user.wallet.transaction.archive.success', data: { archived, transID, ...undo } })
    } else if (ending === 'refused') {
      events.next({ name: 'user.wallet.transaction.archive.failed', data: { archived, transID } })
    } else {
      // The host may have moved the transaction. Doing it again does no harm.
      const retryHandler = () => void archive(transID, archived, undo)
      events.next({ name: 'user.transaction-retry', data: { retryHandler } })
    }
    return ending === 'done'
  }
  return ({ archived, transID }: Pick<AccountTransaction, 'archived' | 'transID'>, takesFocus = false) => {
    const isArchived = archived === 1
    const doUndo = () => void archive(transID, isArchived)
    return archive(transID, !isArchived, { doUndo, takesFocus })
  }
}
