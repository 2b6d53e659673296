import type { User, UserAccount } from '../../../contract/records'

const wholeAccounts = new WeakMap<UserAccount, UserAccount>()

const wholeAccount = (account: UserAccount) => {
  const known = wholeAccounts.get(account)
  if (known) return known
  // The cache gives the list in pieces; see `readInPieces`.
  const whole = { ...account, transactions: account.transactions.flat() }
  wholeAccounts.set(account, whole)
  return whole
}

/** The user as screens know them. An account that has not changed stays the same object. */
export const wholeUser = (user: User): User => ({
  ...user,
  accounts: user.accounts.map(wholeAccount),
  activeAccount: wholeAccount(user.activeAccount),
})
