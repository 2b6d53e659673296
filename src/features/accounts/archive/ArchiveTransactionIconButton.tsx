import Tooltip from '@mui/material/Tooltip'
import { useRef } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButton } from '../../../ui/controls/IconButton'
import { ArchiveIcon, UnarchiveIcon } from '../../../ui/controls/icons'
import { openingTime } from '../../../ui/layout/theme'
import { ignoreQuickKeys } from '../../../ui/pages/ignoreQuickPresses'
import { useArchiveTransaction } from './useArchiveTransaction'

/** Archives or restores the transaction that a page shows. */
export function ArchiveTransactionIconButton({ transaction }: { readonly transaction: AccountTransaction }) {
  const archive = useArchiveTransaction()
  const isArchived = transaction.archived === 1
  const isBusy = useRef(false)
  /** The second of two quick presses must not undo the first. */
  const press = async () => {
    if (isBusy.current) return
    isBusy.current = true
    await archive(transaction)
    ignoreQuickKeys()
    setTimeout(() => {
      isBusy.current = false
    }, openingTime)
  }
  const label = useFormatMessage()(isArchived ? 'global.Unarchive' : 'global.Archive')
  return (
    <Tooltip title={<span>{label}</span>}>
      <IconButton aria-label={label} color="inherit" edge="end" onClick={() => void press()}>
        {isArchived ? <UnarchiveIcon /> : <ArchiveIcon />}
      </IconButton>
    </Tooltip>
  )
}
