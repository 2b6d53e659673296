import { SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import type { User } from '../../../../contract/records'

/** Whether the debit card's account is active. Its money can only go to other cards. */
export const userHasDebitActive = ({ activeAccount }: User) =>
  activeAccount.isDebit && activeAccount.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD
