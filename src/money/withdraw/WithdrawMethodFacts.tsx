/*
 * Chooses the rows that tell where a withdrawal is paid out. The sub type selects a component from
 * a table, with one exception for Western Union that is decided by the partner as well. Cash
 * pick-ups then vary once more by partner, between a full place and a mere name.
 */
import type { ComponentType } from 'react'
import { PARTNER_TYPE, TRANS_SUB_TYPE } from '../../../contract/enumerations'
import { LinkedAccountRow } from '../../accounts/receipt/LinkedAccountRow'
import { FactRow, PlaceRows } from '../../accounts/receipt/partnerRows'
import { WesternUnionCashOutFacts } from '../../accounts/receipt/WesternUnionFacts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { OrderRowsProps } from '../flow/OrderFrame'

const { BTS, INPAMEX, SENDAH_REMIT, WESTERN_UNION_OBRIN } = PARTNER_TYPE

/** At their counters the user has chosen one; of others only the name is known. */
const partnersWithPlaces: readonly unknown[] = [BTS, INPAMEX, SENDAH_REMIT]

const PickupPlace = ({ transaction }: OrderRowsProps) => {
  const { partnerTypeID } = transaction
  if (partnersWithPlaces.includes(partnerTypeID)) {
    return (
      <PlaceRows
        businessLabel="global.Payout Business Name"
        placeLabel="global.Pickup Location"
        transaction={transaction}
      />
    )
  }
  // Without a partner there is no row. Otherwise the ID becomes part of a message key: 12 would
  // give 'constants.partner.12'.
  return (
    partnerTypeID && (
      <FactRow
        label="global.Pickup Location"
        value={<FormattedMessage id={`constants.partner.${partnerTypeID}`} />}
      />
    )
  )
}

/**
 * A sub type without an entry here shows no method facts at all.
 */
const factsBySubType: Readonly<Record<number, ComponentType<OrderRowsProps>>> = {
  [TRANS_SUB_TYPE.ACH]: LinkedAccountRow,
  [TRANS_SUB_TYPE['BTS_-_CSH_TO_CSA']]: PickupPlace,
  [TRANS_SUB_TYPE.CASH]: PickupPlace,
  [TRANS_SUB_TYPE.OTHER_WITHDRAWAL]: PickupPlace,
  [TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT]: WesternUnionCashOutFacts,
}

/** Where the money goes. */
export function WithdrawMethodFacts(props: OrderRowsProps) {
  const { partnerTypeID, transSubTypeID } = props.transaction
  // OTHER_WITHDRAWAL covers several partners, and the table would send it to PickupPlace; this
  // check has to come before the lookup to give Western Union its own facts.
  const isWesternUnion =
    transSubTypeID === TRANS_SUB_TYPE.OTHER_WITHDRAWAL && partnerTypeID === WESTERN_UNION_OBRIN
  // A missing sub type is looked up as 0, since null cannot index the table.
  const Facts = isWesternUnion ? WesternUnionCashOutFacts : factsBySubType[transSubTypeID ?? 0]
  return Facts && <Facts {...props} />
}
