import { RecipientAmountFrame } from '../recipient/RecipientAmountFrame'
import type { AmountFormProps } from '../recipient/RecipientFlow'
import { CardToCardDialog } from './CardToCardDialog'
import { useSendMoney } from './useSendMoney'

export function SendMoneyAmountForm({ recipient, ...person }: AmountFormProps) {
  const { cardNote, disallowed, form, isFromCard } = useSendMoney(recipient, person.userHandle)
  const currencyField = form.field('currencyCode')
  return (
    <RecipientAmountFrame
      {...person}
      id="wallet-send-money-amount"
      messageFieldId="send-money-message"
      personLabelId="global.To"
      disallowed={disallowed}
      form={form}
      currencyField={{
        ...currencyField,
        // A card pays in dollars. Users who chose another currency before they changed the account must still be able
        // to correct it.
        disabled: currencyField.disabled || (isFromCard && currencyField.value === 'USD'),
        onChange: (currencyCode) => {
          form.clearErrors()
          form.setValues({ currencyCode })
        },
      }}
    >
      <CardToCardDialog note={cardNote} onConfirm={form.submit} />
    </RecipientAmountFrame>
  )
}
