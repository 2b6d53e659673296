import Tooltip from '@mui/material/Tooltip'
import type { AccountTransaction } from '../../../../contract/records'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButton } from '../../../ui/controls/IconButton'
import { ArchiveIcon, UnarchiveIcon } from '../../../ui/controls/icons'
import { useArchiveTransaction } from './useArchiveTransaction'

/** Archives or restores the transaction that a page shows. */
export function ArchiveTransactionIconButton({ transaction }: { readonly transaction: AccountTransaction }) {
  const archive = useArchiveTransaction()
  const isArchived = transaction.archived === 1
  const label = useFormatMessage()(isArchived ? 'global.Unarchive' : 'global.Archive')
  return (
    <Tooltip title={label}>
      <IconButton aria-label={label} color="inherit" edge="end" onClick={() => void archive(transaction)}>
        {isArchived ? <UnarchiveIcon /> : <ArchiveIcon />}
      </IconButton>
    </Tooltip>
  )
}
