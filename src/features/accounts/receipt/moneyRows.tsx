import type { ReactNode } from 'react'
import { TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { HeadlineRow } from '../../../ui/layout/HeadlineRow'
import { LineRow } from '../../../ui/layout/LineRow'
import { transTypeTextId } from '../transactions/transactionTextIds'
import { amountOf, feeOf, getPartnerCharges, netOf, totalOf } from './sums'

interface Props {
  readonly transaction: AccountTransaction
}

interface SumProps extends Props {
  readonly id?: string
  readonly label: ReactNode
  readonly hundredths: number
  readonly isHeadline?: boolean
  readonly isMain?: boolean
}

function SumRow({ hundredths, isHeadline, label, transaction, ...row }: SumProps) {
  const text = formatMoney(useFormattingLocale(), hundredths / 100, transaction.currencyCode)
  const Row = isHeadline ? HeadlineRow : LineRow
  return <Row {...row} left={label} right={text} />
}

interface ChargeProps extends Omit<SumProps, 'isHeadline' | 'isMain'> {
  /** Shows a plus, because the charge is part of a sum. */
  readonly isMath?: boolean
}

/** A fee or charge. If it is zero, says that there is no fee. */
function ChargeRow({ hundredths, id, isMath, label, transaction }: ChargeProps) {
  const text = formatMoney(useFormattingLocale(), hundredths / 100, transaction.currencyCode)
  const charge = isMath ? `+${text}` : text
  return <LineRow id={id} left={label} right={hundredths === 0 ? <FormattedMessage id="No_Fee" /> : charge} />
}

const { BILL_PAY, CARD, DEPOSIT, WITHDRAWAL } = TRANS_TYPE
const serviceChargeTypes: readonly number[] = [CARD, DEPOSIT, WITHDRAWAL]

const WithType = ({ id, typeId }: { readonly id: MessageId; readonly typeId: MessageId }) => (
  <FormattedMessage id={id} values={{ transType: <FormattedMessage id={typeId} /> }} />
)

/** The amount that the user has entered. */
export function AmountRow({ isHeadline, transaction }: Props & { readonly isHeadline?: boolean }) {
  const isBill = transaction.transTypeID === BILL_PAY
  const typeId = isBill ? 'global.Price / Payment' : transTypeTextId(transaction)
  return (
    <SumRow
      id="wallet-amount-row"
      isHeadline={isHeadline}
      label={<WithType id="global.{transType} Amount" typeId={typeId} />}
      hundredths={amountOf(transaction)}
      transaction={transaction}
    />
  )
}

const netTextIds: Readonly<Record<number, MessageId>> = {
  [BILL_PAY]: 'Net_Payment',
  [DEPOSIT]: 'Net_Deposit',
}

/** The amount that arrives: in the wallet, at the counter or at the biller. */
export const NetRow = ({ transaction }: Props) => (
  <SumRow
    label={<FormattedMessage id={netTextIds[transaction.transTypeID] ?? 'Net_Withdrawal'} />}
    hundredths={netOf(transaction)}
    transaction={transaction}
  />
)

interface FeeRowProps extends Props {
  /** Pass `getTotalFee` if the fee must include a partner's charges. */
  readonly calculate?: (transaction: AccountTransaction) => number
  readonly isMath?: boolean
  readonly showType?: boolean
}

export function FeeRow({ calculate = feeOf, isMath, showType, transaction }: FeeRowProps) {
  const { transTypeID } = transaction
  let label: ReactNode = <FormattedMessage id="global.Tolvana Fee" />
  if (serviceChargeTypes.includes(transTypeID)) label = <FormattedMessage id="Service_Charge" />
  else if (showType) {
    label = <WithType id="global.Tolvana {transType} Fee" typeId={transTypeTextId(transaction)} />
  }
  return (
    <ChargeRow
      id="wallet-fee-row"
      isMath={isMath}
      label={label}
      hundredths={calculate(transaction)}
      transaction={transaction}
    />
  )
}

export const BillFeeRow = ({ isMath, transaction }: Props & { readonly isMath?: boolean }) => (
  <ChargeRow
    isMath={isMath}
    label={<FormattedMessage id="global.Processing Fee" />}
    hundredths={feeOf(transaction)}
    transaction={transaction}
  />
)

export const ThirdPartyChargesRow = ({ transaction }: Props) => (
  <ChargeRow
    id="wallet-third-party-row"
    isMath
    label={<FormattedMessage id="WU.WU_Fees/Charges" />}
    hundredths={getPartnerCharges(transaction)}
    transaction={transaction}
  />
)

/** The total of a deposit, withdrawal or payment, with all fees. */
export const TotalRow = ({ transaction }: Props) => (
  <SumRow
    id="wallet-total-row"
    isMain
    label={
      <WithType
        id="global.Total Tolvana {transType}"
        typeId={transaction.transTypeID === BILL_PAY ? 'global.Deduction' : transTypeTextId(transaction)}
      />
    }
    hundredths={totalOf(transaction)}
    transaction={transaction}
  />
)

/** The total that the account gains or loses. */
export const TotalCreditOrDeductionRow = ({ transaction }: Props) => (
  <SumRow
    isMain
    label={
      <FormattedMessage
        id={transaction.amount >= 0 ? 'global.Total Tolvana Credit' : 'global.Total Tolvana Deduction'}
      />
    }
    hundredths={totalOf(transaction)}
    transaction={transaction}
  />
)
