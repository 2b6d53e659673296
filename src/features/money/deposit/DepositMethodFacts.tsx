import type { ComponentType } from 'react'
import { TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { BankTransferRows } from '../../accounts/receipt/BankTransferRows'
import { FactRow } from '../../accounts/receipt/factRows'
import { PlaceRows } from '../../accounts/receipt/partnerRows'
import { WesternUnionDepositFacts } from '../../accounts/receipt/WesternUnionFacts'
import type { OrderRowsProps } from '../flow/OrderFrame'

const CashInPlace = ({ transaction }: OrderRowsProps) => (
  <PlaceRows
    businessLabel="cash_in_provider_business_name"
    placeLabel="cash_in_location"
    transaction={transaction}
  />
)

const EmployerRow = ({ transaction }: OrderRowsProps) => (
  <FactRow
    label="Direct_Deposit_From"
    value={transaction.partnerReference || <FormattedMessage id="Employer" />}
  />
)

/** Deposits by credit or debit card have no such rows. */
const factsBySubType: Readonly<Record<number, ComponentType<OrderRowsProps>>> = {
  [TRANS_SUB_TYPE.ACH]: BankTransferRows,
  [TRANS_SUB_TYPE.CASH]: CashInPlace,
  [TRANS_SUB_TYPE.DIRECT_DEPOSIT]: EmployerRow,
  [TRANS_SUB_TYPE.WU_OBRIN_DEPOSIT]: WesternUnionDepositFacts,
}

/** Shows where the money comes from. */
export function DepositMethodFacts(props: OrderRowsProps) {
  const Facts = factsBySubType[props.transaction.transSubTypeID ?? 0]
  return Facts && <Facts {...props} />
}
