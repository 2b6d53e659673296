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

/** An amount inside a sentence, which tells its direction. */
export const ColouredAmount = ({ amount, colour, currencyCode }: ColouredAmountProps) => (
  <Box component="strong" sx={{ color: colour, fontWeight: 800, whiteSpace: 'nowrap' }}>
    {formatMoney(useFormattingLocale(), Math.abs(amount), currencyCode)}
  </Box>
)

interface Props {
  readonly transaction: AccountTransaction
  /** A sentence of the page's own; it may also hold the other person's name. */
  readonly textId?: MessageId | undefined
}

/** What happened and for how much, in one sentence. */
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
