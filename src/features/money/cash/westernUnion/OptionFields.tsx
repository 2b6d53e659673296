/*
 * Offers the relationships and transfer reasons of the Western Union contract as select fields.
 * The value stays the contract's own string, because the validators compare it with the same
 * lists. Only the label is translated, with that string as the fallback.
 */
import type { MessageId } from '../../../../../contract/MessageId'
import { westernUnionOptions } from '../../../../../contract/westernUnionOptions'
import { useMessages } from '../../../../locale/messages/MessagesContext'
import { SelectField } from '../../../../ui/forms/SelectField'
import type { FieldProps } from '../../../../ui/forms/useForm'
import { relationshipId, transactionReasonId } from '../../../partners/optionIds'

/**
 * The caller gives the label because the question depends on the direction: the relationship is to
 * the receiver in one form and to the sender in the other.
 */
export function RelationshipField({ label, ...field }: FieldProps & { readonly label: MessageId }) {
  const messages = useMessages()
  return (
    <SelectField
      {...field}
      id="relationship-select-field"
      label={label}
      options={westernUnionOptions.relationship.map((value) => ({
        value,
        label: messages.textOr(relationshipId(value), value),
      }))}
    />
  )
}

export function TransactionReasonField(field: FieldProps) {
  const messages = useMessages()
  return (
    <SelectField
      {...field}
      id="transaction-reason-select-field"
      label="Transaction_Reason"
      options={westernUnionOptions.transactionReason.map((value) => ({
        value,
        label: messages.textOr(transactionReasonId(value), value),
      }))}
    />
  )
}
