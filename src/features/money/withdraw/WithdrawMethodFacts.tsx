/*
 * Chooses the rows that tell where a withdrawal is paid out: a bank account, a pick-up place or
 * Western Union. The choice follows the transaction's subtype, with the partner and the location
 * deciding where the subtype is not enough.
 */
import type { ComponentType } from 'react'
import { PARTNER_TYPE, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { BankTransferRows } from '../../accounts/receipt/BankTransferRows'
import { PlaceRows } from '../../accounts/receipt/partnerRows'
import { WesternUnionCashOutFacts } from '../../accounts/receipt/WesternUnionFacts'
import type { OrderRowsProps } from '../flow/OrderFrame'

const PickupPlace = ({ transaction }: OrderRowsProps) => (
  <PlaceRows
    businessLabel="global.Payout Business Name"
    placeLabel="global.Pickup Location"
    transaction={transaction}
  />
)

const factsBySubType: Readonly<Record<number, ComponentType<OrderRowsProps>>> = {
  [TRANS_SUB_TYPE.ACH]: BankTransferRows,
  [TRANS_SUB_TYPE.CASH]: PickupPlace,
  [TRANS_SUB_TYPE.OTHER_WITHDRAWAL]: PickupPlace,
  [TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT]: WesternUnionCashOutFacts,
}

/** Shows where the money goes. */
export function WithdrawMethodFacts(props: OrderRowsProps) {
  const { partnerTypeID, transactionLocation, transSubTypeID } = props.transaction
  // Tested before the table, which would show OTHER_WITHDRAWAL as a plain pick-up place for this
  // partner too.
  const isWesternUnion =
    transSubTypeID === TRANS_SUB_TYPE.OTHER_WITHDRAWAL && partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN
  // A subtype without an entry still shows the pick-up place if the transaction has a location.
  // With neither, nothing is rendered.
  const Facts = isWesternUnion
    ? WesternUnionCashOutFacts
    : (factsBySubType[transSubTypeID ?? 0] ?? (transactionLocation && PickupPlace))
  return Facts && <Facts {...props} />
}
