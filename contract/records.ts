/** The client's names for the records that its documents load. `schema.graphql` explains their fields. */
import type {
  AccountFields,
  AccountPaging,
  NotificationUpdated,
  OwnProfile,
  TransactionsArchived,
  UserBanks,
  UserFields,
} from './generated/documents.ts'

export type {
  BalanceFields as AccountBalance,
  BankFields as UserBank,
  TransactionNetworkFields as AccountTransaction,
} from './generated/documents.ts'

export type User = UserFields
/** What users can change in their profile. The fragment `OwnProfile` lists the fields. */
export type Profile = Omit<OwnProfile, '__typename'>
export type UserAccount = AccountFields & AccountPaging
export type NotificationSetting = NonNullable<NotificationUpdated['NotificationUpdated']>[number]
export type UserBiometric = User['auth']['biometric']

/** A user with everything that the cache may hold. Each screen loads the lists that it shows. */
export type CachedUser = User &
  NonNullable<UserBanks['user']> &
  NonNullable<TransactionsArchived['transactionsArchived']>
