import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { RecipientAmountFrame } from '../recipient/RecipientAmountFrame'
import type { AmountFormProps } from '../recipient/RecipientFlow'
import { useRecipientAmount } from '../recipient/useRecipientAmount'
import { cancelRequest, initiateRequest } from './requestMoneyCalls'

export function RequestMoneyAmountForm({ recipient, ...person }: AmountFormProps) {
  const user = useContext(UserContext)
  const amount = useRecipientAmount({
    name: 'wallet.request-money',
    validate: async ({ amount, currencyCode, message }) => {
      const { validateRequestMoney } = await import('./validateRequestMoney')
      return validateRequestMoney({
        accountID: user.activeAccount.accountID,
        ...(amount !== '' && { amount: Number(amount) }),
        currencyCode,
        fromUserHandle: person.userHandle,
        fromUserId: recipient.userID,
        message: message.trim(),
        toUserId: user.id,
      })
    },
    send: initiateRequest,
    callOff: cancelRequest,
  })
  return (
    <RecipientAmountFrame
      {...person}
      {...amount}
      id="wallet-request-money-amount"
      messageFieldId="request-money-message"
      personLabelId="Payer"
      currencyField={amount.form.field('currencyCode')}
    />
  )
}
