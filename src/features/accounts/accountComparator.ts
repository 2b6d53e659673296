import { SUB_ACCOUNT_TYPE } from '../../../contract/enumerations'
import type { UserAccount } from '../../../contract/records'

type Account = Pick<UserAccount, 'accountName' | 'accountTypeID'>

const rankOf = ({ accountTypeID }: Account) => {
  if (accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD) return 0
  return accountTypeID === SUB_ACCOUNT_TYPE.PRIMARY ? 1 : 2
}

/** Sorts accounts: the card's account, the primary account, then the others by name. */
export const accountComparator = (a: Account, b: Account) =>
  rankOf(a) - rankOf(b) || compareTexts(a.accountName.toLowerCase(), b.accountName.toLowerCase())

const compareTexts = (a: string, b: string) => (a === b ? 0 : a < b ? -1 : 1)
