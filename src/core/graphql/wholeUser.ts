import type { FieldPolicy, Reference } from '@apollo/client'
import type { User, UserAccount } from '../../../contract/records'

const pieceSize = 100

const isSamePiece = (one: readonly Reference[], other: readonly Reference[]) =>
  one.length === other.length && one.every((record, index) => record.__ref === other[index]?.__ref)

/**
 * Returns a long list in pieces. The cache remembers what it has read of each piece, so after a change it reads one
 * piece instead of thousands of records. The pieces are cut from the old end, so they stay the same when a new record
 * arrives. `wholeUser` joins them again.
 */
export const readInPieces: FieldPolicy<
  readonly Reference[],
  unknown,
  readonly (readonly Reference[])[]
>['read'] = (list, { storage }) => {
  if (!list) return undefined
  const known: readonly (readonly Reference[])[] = storage.pieces ?? []
  const pieces: (readonly Reference[])[] = []
  for (let end = list.length; end > 0; end -= pieceSize) {
    const piece = list.slice(Math.max(0, end - pieceSize), end)
    const before = known[pieces.length]
    pieces.push(before && isSamePiece(before, piece) ? before : piece)
  }
  storage.pieces = pieces
  return pieces.toReversed()
}

const wholeAccounts = new WeakMap<UserAccount, UserAccount>()

const wholeAccount = (account: UserAccount) => {
  const known = wholeAccounts.get(account)
  if (known) return known
  const whole = { ...account, transactions: account.transactions.flat() }
  wholeAccounts.set(account, whole)
  return whole
}

/** The user with whole lists, as screens need it. An account that has not changed stays the same object. */
export const wholeUser = (user: User): User => ({
  ...user,
  accounts: user.accounts.map(wholeAccount),
  activeAccount: wholeAccount(user.activeAccount),
})
