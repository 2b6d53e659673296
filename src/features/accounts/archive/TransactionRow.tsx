import type { AccountTransaction } from '../../../../contract/records'
import { TransactionListItem } from '../transactions/TransactionListItem'
import { SwipeToArchiveRow } from './SwipeToArchiveRow'

interface Props {
  readonly transaction: AccountTransaction
}

/** A transaction in a list. The user can archive it. */
export const TransactionRow = ({ transaction }: Props) => (
  <li>
    <SwipeToArchiveRow transaction={transaction}>
      <TransactionListItem transaction={transaction} />
    </SwipeToArchiveRow>
  </li>
)
