import type { ReactNode } from 'react'
import { TRANS_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { formatMoney } from '../../locale/formats/formatMoney'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'
import { LineRow } from '../../ui/layout/LineRow'
import { isCardApplicationFee } from '../transactions/shownMoney'

interface Props {
  readonly transaction: AccountTransaction
}

const { BILL_PAY, CARD, DEPOSIT, WITHDRAWAL } = TRANS_TYPE
const serviceChargeTypes: readonly number[] = [CARD, DEPOSIT, WITHDRAWAL]

const Money = ({ amount, currencyCode }: Pick<AccountTransaction, 'amount' | 'currencyCode'>) =>
  formatMoney(useFormattingLocale(), Math.abs(amount), currencyCode)

const typeIdOf = ({ transSubTypeID, transTypeID }: AccountTransaction) => {
  if (transTypeID === BILL_PAY) return 'global.Price / Payment'
  return `constants.transType.${transTypeID}${transTypeID === CARD ? `.${transSubTypeID}` : ''}`
}

const WithType = ({ id, typeId }: { readonly id: string; readonly typeId: string }) => (
  <FormattedMessage id={id} values={{ transType: <FormattedMessage id={typeId} /> }} />
)

/** The amount without the fee, which is part of money that goes out. */
export function AmountRow({ transaction }: Props) {
  const { amount, currencyCode, fee } = transaction
  const includesFee = amount < 0 && !isCardApplicationFee(transaction)
  return (
    <LineRow
      id="wallet-amount-row"
      left={<WithType id="global.{transType} Amount" typeId={typeIdOf(transaction)} />}
      right={
        <Money amount={includesFee ? Math.abs(amount) - Math.abs(fee) : amount} currencyCode={currencyCode} />
      }
    />
  )
}

interface FeeRowProps extends Props {
  /** As a part of a sum. */
  readonly isMath?: boolean
  readonly showType?: boolean
}

export function FeeRow({ isMath, showType, transaction }: FeeRowProps) {
  const { currencyCode, fee, transTypeID } = transaction
  let label: ReactNode = <FormattedMessage id="global.Tolvana Fee" />
  if (serviceChargeTypes.includes(transTypeID)) label = <FormattedMessage id="Service_Charge" />
  else if (showType) {
    label = <WithType id="global.Tolvana {transType} Fee" typeId={`constants.transType.${transTypeID}`} />
  }
  return (
    <LineRow
      id="wallet-fee-row"
      left={label}
      right={
        <>
          {isMath && '+'}
          <Money amount={fee} currencyCode={currencyCode} />
        </>
      }
    />
  )
}

/** What the account gains or loses in all. */
export const TotalCreditOrDeductionRow = ({ transaction }: Props) => {
  const { amount, currencyCode, fee } = transaction
  const isCredit = amount >= 0
  return (
    <LineRow
      isMain
      left={
        <FormattedMessage id={isCredit ? 'global.Total Tolvana Credit' : 'global.Total Tolvana Deduction'} />
      }
      right={<Money amount={isCredit ? amount + Math.abs(fee) : amount} currencyCode={currencyCode} />}
    />
  )
}
