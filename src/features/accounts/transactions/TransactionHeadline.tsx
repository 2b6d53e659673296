import Box from '@mui/material/Box'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale, useMessages } from '../../../locale/messages/MessagesContext'
import { personOf } from './personOf'
import { isAlive, shownMoney } from './shownMoney'
import { generalRowMessageId, transactionRowMessageId } from './transactionRowMessageId'

interface ColouredAmountProps {
  readonly amount: number
  readonly colour: string
  readonly currencyCode: string
}

/** An amount without its sign, for a sentence that says whether the money came in or went out. */
export const ColouredAmount = ({ amount, colour, currencyCode }: ColouredAmountProps) => (
  <Box component="strong" sx={{ color: colour, fontWeight: 800, whiteSpace: 'nowrap' }}>
    {formatMoney(useFormattingLocale(), Math.abs(amount), currencyCode)}
  </Box>
)

interface Props {
  readonly transaction: AccountTransaction
  /** A sentence of the page's own. It may contain the other person's name. */
  readonly textId?: MessageId | undefined
}

/** Says in one sentence what happened and for how much. */
export function TransactionHeadline({ textId, transaction }: Props) {
  const messages = useMessages()
  const { amount, currencyCode } = shownMoney(transaction)
  const colour = amount > 0 ? 'success.main' : 'error.main'
  const values = {
    amount: (
      <ColouredAmount
        amount={amount}
        colour={isAlive(transaction) ? colour : 'inherit'}
        currencyCode={currencyCode}
      />
    ),
    amountPositive: amount > 0,
    name: personOf(transaction),
    stateId: transaction.transStateID,
    transSubTypeID: transaction.transSubTypeID,
    typeId: transaction.transTypeID,
  }
  const id = textId ?? transactionRowMessageId(transaction)
  return <FormattedMessage id={messages.has(id) ? id : generalRowMessageId(transaction)} values={values} />
}
