import { SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import type { User } from '../../../../contract/records'

/** Whether the user works on the debit card's account, from which money goes to other cards only. */
export const userHasDebitActive = ({ activeAccount }: User) =>
  activeAccount.isDebit && activeAccount.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD
