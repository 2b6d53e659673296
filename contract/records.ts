/** The client's names for the records that its documents ask for. What a field means stands in `schema.graphql`. */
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
/** What users change about themselves; `OwnProfile` in `fragments.graphql` lists it. */
export type Profile = Omit<OwnProfile, '__typename'>
export type UserAccount = AccountFields & AccountPaging
export type NotificationSetting = NonNullable<NotificationUpdated['NotificationUpdated']>[number]
export type UserBiometric = User['auth']['biometric']

/** All that the cache may hold of a user; each screen loads the lists that it shows. */
export type CachedUser = User &
  NonNullable<UserBanks['user']> &
  NonNullable<TransactionsArchived['transactionsArchived']>
