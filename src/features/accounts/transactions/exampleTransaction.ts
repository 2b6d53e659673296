import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

/** Money sent to another person, for tests. Each test changes what matters to it. */
export const exampleTransaction = (changes: Partial<AccountTransaction> = {}): AccountTransaction => ({
  __typename: 'AccountTransaction',
  id: changes.transID ?? 1,
  transID: 1,
  accountID: 10,
  userID: 100,
  amount: -105,
  fee: -5,
  currencyCode: 'USD',
  transStateID: TRANS_STATE.COMPLETE,
  transTypeID: TRANS_TYPE.TRANSFER,
  transSubTypeID: null,
  partnerTypeID: null,
  partnerReference: '200',
  partnerResponseMessage: null,
  partnerResponseCodeID: null,
  ratio: null,
  partnerTransactionID: null,
  partnerTransactionStateID: null,
  inpamexNoRemittance: -1,
  description: 'Rent',
  rejectionMessage: null,
  transactionUser: null,
  transactionLocation: null,
  sortDate: changes.transID ?? 1,
  createDate: 0,
  updateDate: 0,
  archived: 0,
  ...changes,
})
