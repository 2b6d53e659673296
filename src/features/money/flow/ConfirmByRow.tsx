import { confirmationLifetime } from '../../../../contract/confirmationLifetime'
import type { AccountTransaction } from '../../../../contract/records'
import { formatDateAndTime } from '../../../locale/formats/formatDateAndTime'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { FactRow } from '../../accounts/receipt/factRows'

/** Until when the host accepts a transfer between own accounts, or holds the rate of a conversion. */
export function ConfirmByRow({ transaction }: { readonly transaction: AccountTransaction }) {
  const end = new Date(transaction.createDate + confirmationLifetime)
  return (
    <FactRow label="Confirm_By" value={formatDateAndTime(useFormattingLocale(), new Date(), end).formatted} />
  )
}
