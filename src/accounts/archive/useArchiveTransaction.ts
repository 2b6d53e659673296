import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import type { AccountTransaction } from '../../../contract/records'
import { EventsContext } from '../../app/contexts/contexts'
import { archiveTransaction } from './archiveTransaction'

/** Moves a transaction to the other list and tells the user, who can undo it once. */
export const useArchiveTransaction = () => {
  const client = useApolloClient()
  const events = useContext(EventsContext)

  const archive = async (transID: number, archived: boolean, doUndo?: () => void) => {
    const isDone = await archiveTransaction(client, transID, archived)
    events.next(
      isDone
        ? { name: 'user.wallet.transaction.archive.success', data: { archived, doUndo, transID } }
        : { name: 'user.wallet.transaction.archive.failed', data: { archived, transID } },
    )
    return isDone
  }
  return ({ archived, transID }: Pick<AccountTransaction, 'archived' | 'transID'>) => {
    const isArchived = archived === 1
    return archive(transID, !isArchived, () => void archive(transID, isArchived))
  }
}
