import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import { partners } from '../../../../contract/partners'
import type { AccountTransaction } from '../../../../contract/records'
import { waitsAtCounter } from './waitsAtCounter'

const types: readonly unknown[] = [TRANS_TYPE.DEPOSIT, TRANS_TYPE.WITHDRAWAL]

const awaitsPartner = (transaction: AccountTransaction) => {
  const { partnerTypeID, transStateID, transSubTypeID, transTypeID } = transaction
  if (waitsAtCounter(transaction)) return true
  return (
    transStateID === TRANS_STATE.PENDING &&
    types.includes(transTypeID) &&
    // Partners report by themselves which cash was handed in.
    transSubTypeID !== TRANS_SUB_TYPE.CASH &&
    partners.get(partnerTypeID ?? 0)?.isAsked === true
  )
}

/** The transactions whose state an outside partner decides. The host has to ask the partner about them. */
export const walletTransactionsThirdPartyIds = (transactions: readonly AccountTransaction[]) =>
  transactions.filter(awaitsPartner).map(({ partnerTypeID, transID }) => ({ partnerTypeID, transID }))
