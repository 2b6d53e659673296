import { confirmationLifetime } from '../../../../contract/confirmationLifetime'
import type { AccountTransaction } from '../../../../contract/records'
import { formatDateAndTime } from '../../../locale/formats/formatDateAndTime'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { FactRow } from '../../accounts/receipt/factRows'

/** Shows until when the user can confirm a transfer between own accounts or a conversion. */
export function ConfirmByRow({ transaction }: { readonly transaction: AccountTransaction }) {
  const end = new Date(transaction.createDate + confirmationLifetime)
  return (
    <FactRow label="Confirm_By" value={formatDateAndTime(useFormattingLocale(), new Date(), end).formatted} />
  )
}
