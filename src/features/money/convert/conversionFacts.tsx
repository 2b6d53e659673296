import type { AccountTransaction } from '../../../../contract/records'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { DividerRow } from '../../../ui/layout/DividerRow'
import { HeadlineRow } from '../../../ui/layout/HeadlineRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { AccountRow } from '../../accounts/receipt/AccountRow'
import { FactRow, OpeningRows } from '../../accounts/receipt/factRows'
import { shownMoney } from '../../accounts/transactions/shownMoney'
import { ConfirmByRow } from '../flow/ConfirmByRow'
import type { OrderRowsProps } from '../flow/OrderFrame'

interface Props {
  readonly transaction: AccountTransaction
}

const usePaidText = ({ amount, currencyCode }: AccountTransaction) =>
  formatMoney(useFormattingLocale(), Math.abs(amount), currencyCode)

/** Shows the converted amount and the rate. */
function ResultRows({ transaction }: Props) {
  const { amount, currencyCode } = shownMoney(transaction)
  const locale = useFormattingLocale()
  const rate = transaction.ratio?.toLocaleString(locale, { maximumSignificantDigits: 6 })
  return (
    <>
      <FactRow label="global.Conversion To" value={formatMoney(locale, amount, currencyCode)} />
      <FactRow
        label="global.Conversion Rate"
        value={`${rate}\u00a0${currencyCode} /\u00a0${transaction.currencyCode}`}
      />
      <AccountRow label="global.Account" accountID={transaction.accountID} />
    </>
  )
}

export const ConversionConfirmFacts = ({ transaction }: Props) => (
  <div id="convert-currency-confirm">
    <HeadlineRow left={<FormattedMessage id="global.Conversion From" />} right={usePaidText(transaction)} />
    <RowsContainer>
      <ResultRows transaction={transaction} />
      <ConfirmByRow transaction={transaction} />
    </RowsContainer>
  </div>
)

export const ConversionReceiptRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <DividerRow isTorn />
    <FactRow label="global.Conversion From" value={usePaidText(transaction)} />
    <ResultRows transaction={transaction} />
  </>
)
