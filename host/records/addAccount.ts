import { ACCOUNT_STATUS, SUB_ACCOUNT_TYPE } from '../../contract/enumerations.ts'
import type { Records } from './Records.ts'

/** Opens an approved account without money. */
export const addAccount = (records: Records, userID: number, accountTypeID: number, accountName = '') => {
  const accountID = records.newID()
  const isDebit = accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD
  const account = {
    accountID,
    userID,
    accountName,
    accountNum: `•••••${String(accountID * 7919).slice(-4)}`,
    accountStatusID: ACCOUNT_STATUS.APPROVED,
    accountTypeID,
    exAccountID: isDebit ? 555_010_000 + accountID : 0,
    isDebit,
    kycStatusInt: 0,
    kycUrl: '',
  }
  records.accounts.set(accountID, account)
  return account
}
