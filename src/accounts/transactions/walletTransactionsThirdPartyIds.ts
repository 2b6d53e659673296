import { PARTNER_TYPE, TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { waitsAtCounter } from './waitsAtCounter'

const types: readonly unknown[] = [TRANS_TYPE.DEPOSIT, TRANS_TYPE.WITHDRAWAL]
const subTypes: readonly unknown[] = [
  TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
  TRANS_SUB_TYPE.WU_OBRIN_DEPOSIT,
  TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT,
]
const partners: readonly unknown[] = [
  PARTNER_TYPE.SENDAH_REMIT,
  PARTNER_TYPE.INPAMEX,
  PARTNER_TYPE.WESTERN_UNION_OBRIN,
]

const awaitsPartner = (transaction: AccountTransaction) => {
  const { partnerTypeID, transStateID, transSubTypeID, transTypeID } = transaction
  if (waitsAtCounter(transaction)) return true
  return (
    transStateID === TRANS_STATE.PENDING &&
    types.includes(transTypeID) &&
    subTypes.includes(transSubTypeID) &&
    partners.includes(partnerTypeID)
  )
}

/** The transactions whose state an outside partner decides, so that the host has to ask. */
export const walletTransactionsThirdPartyIds = (transactions: readonly AccountTransaction[]) =>
  transactions.filter(awaitsPartner).map(({ partnerTypeID, transID }) => ({ partnerTypeID, transID }))
