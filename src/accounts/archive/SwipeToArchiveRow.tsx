import { type ReactNode, useState } from 'react'
import type { AccountTransaction } from '../../../contract/records'
import { ArchiveIcon } from '../../ui/controls/icons'
import { SwipeAway } from '../../ui/layout/SwipeAway'
import { useArchiveTransaction } from './useArchiveTransaction'

interface Props {
  readonly children: ReactNode
  readonly transaction: AccountTransaction
}

/** An archived row stays folded in its place, where Undo unfolds it. */
export function SwipeToArchiveRow({ children, transaction }: Props) {
  const archive = useArchiveTransaction()
  const [isBusy, setBusy] = useState(false)
  const isArchived = transaction.archived === 1
  // The row waits aside until the cache shows the change, so that it never slides back in between.
  if (isBusy && isArchived) setBusy(false)

  const handleSwipeAway = async () => {
    setBusy(true)
    const isDone = await archive(transaction)
    if (!isDone) setBusy(false)
  }
  return (
    <SwipeAway
      icon={<ArchiveIcon />}
      isBusy={isBusy}
      isCollapsed={isArchived}
      onSwipeAway={() => void handleSwipeAway()}
    >
      {children}
    </SwipeAway>
  )
}
