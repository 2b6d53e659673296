import type { AccountTransaction } from '../../../../../contract/records'
import { FactRow } from '../../../accounts/receipt/factRows'
import { partnerReferenceOf } from '../../../accounts/receipt/partnerTexts'

/** Shows who gets the cash that the user sends, or who has sent the cash that the user gets. */
export function OtherPersonRow({ transaction }: { readonly transaction: AccountTransaction }) {
  const reference = partnerReferenceOf(transaction)
  const side = transaction.amount < 0 ? 'receiver' : 'sender'
  const names = [reference[`${side}Name1`], reference[`${side}Name2`], reference[`${side}Name3`]]
  return (
    <FactRow
      label={side === 'receiver' ? 'global.Receiver' : 'global.Sender'}
      value={names.filter(Boolean).join(' ')}
    />
  )
}
