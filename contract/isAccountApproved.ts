import { ACCOUNT_STATUS } from './enumerations'
import type { UserAccount } from './records'

/** An account can be used while its card is still being made. */
export const isAccountApproved = (account?: Pick<UserAccount, 'accountStatusID'>) =>
  account?.accountStatusID === ACCOUNT_STATUS.APPROVED ||
  account?.accountStatusID === ACCOUNT_STATUS.APPROVED_PENDING_EMBOSSING
