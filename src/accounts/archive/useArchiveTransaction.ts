/*
 * Gives components a function that flips a transaction between live and archived and publishes the
 * outcome as an event. The success event of the first move carries `doUndo`, which runs the same
 * `archive` with the old state. That second call passes no `undo`, so its own event offers none.
 */
import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import type { AccountTransaction } from '../../../contract/records'
import { EventsContext } from '../../app/contexts/contexts'
import { archiveTransaction } from './archiveTransaction'

/** Moves a transaction to the other list and tells the user, who can undo it once. */
export const useArchiveTransaction = () => {
  const client = useApolloClient()
  const events = useContext(EventsContext)

  const archive = async (
    transID: number,
    archived: boolean,
    undo?: { readonly doUndo: () => void; readonly takesFocus: boolean },
  ) => {
    const isDone = await archiveTransaction(client, transID, archived)
    events.next(
      isDone
        ? { name: 'user.wallet.transaction.archive.success', data: { archived, transID, ...undo } }
        : { name: 'user.wallet.transaction.archive.failed', data: { archived, transID } },
    )
    return isDone
  }
  return ({ archived, transID }: Pick<AccountTransaction, 'archived' | 'transID'>, takesFocus = false) => {
    // With `archived` 1 the move asks for `false` and the undo for `true`.
    const isArchived = archived === 1
    const doUndo = () => void archive(transID, isArchived)
    return archive(transID, !isArchived, { doUndo, takesFocus })
  }
}
