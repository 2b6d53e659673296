import records from 'virtual:records'
import { type Cache, type FieldPolicy, InMemoryCache, type Reference, type TypePolicy } from '@apollo/client'
import { ACCOUNT_STATUS, SUB_ACCOUNT_TYPE } from '../../../contract/enumerations'
import type { AccountPaging } from '../../../contract/generated/documents'
import { pinTries } from '../../../contract/inputLimits'
import type { AccountTransaction, User, UserAccount } from '../../../contract/records'
import { readInPieces } from './wholeUser'

export type Cursor = Exclude<keyof AccountPaging, '__typename'>

/**
 * As a time in ms this is in the year 2248, later than any transaction. Paging starts with it, at the newest
 * transaction.
 */
export const firstCursor = 2 ** 43

/**
 * The cursor for the next page of a list in which transactions can have the same date, as the two sides of a transfer
 * between own accounts do. The next page includes the last date again.
 */
export const cursorAfter = (cursor: number, dates: readonly number[]) =>
  Math.min(Math.min(...dates) + 1, cursor - 1)

const cursors: Readonly<Record<Cursor, number>> = {
  lastUpdateDateCompleteMoneyIn: firstCursor,
  lastUpdateDateCompleteMoneyOut: firstCursor,
  lastUpdateDateInitiatedMoneyIn: firstCursor,
  lastUpdateDateInitiatedMoneyOut: firstCursor,
  lastUpdateDatePendingMoneyIn: firstCursor,
  lastUpdateDatePendingMoneyOut: firstCursor,
}

/** Fields that only the client has, with their initial values. */
export const localFields = {
  User: { isPreverifiedSkipped: false },
  UserAccount: cursors,
  UserAuth: {
    attemptsRemaining: pinTries,
    locked: false,
    biometric: { __typename: 'UserBiometric', active: false, method: null },
  },
} as const

const localPolicies = (fields: object) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, initial]): [string, FieldPolicy] => [
      name,
      { read: (value = initial) => value },
    ]),
  )

/** Adds new records to a list, and removes none. */
export const joined = (known: readonly Reference[] = [], arriving: readonly Reference[]) => {
  const ids = new Set(known.map((record) => record.__ref))
  const added = arriving.filter((record) => !ids.has(record.__ref))
  return added.length > 0 ? [...known, ...added] : known
}
const growingList: FieldPolicy<readonly Reference[]> = { merge: joined }

/** The host always sends the whole list, so it replaces the old one. */
const wholeList: FieldPolicy<readonly Reference[]> = { merge: false }

/**
 * Sorted by date, newest first. A transaction is either in its account's list or among the archived ones. If it moves,
 * it is removed from its old list. A list may hold thousands of records, so a binary search finds the place of a new
 * one.
 */
const transactionList = (isArchived: 0 | 1): FieldPolicy<readonly Reference[]> => ({
  merge: (existing = [], incoming, { readField }) => {
    const dateOf = (record: Reference) =>
      readField<number>('sortDate' satisfies keyof AccountTransaction, record) ?? 0
    const arriving = new Set(incoming.map((record) => record.__ref))
    const merged = existing.filter((record) => !arriving.has(record.__ref))
    for (const record of incoming) {
      if (readField('archived' satisfies keyof AccountTransaction, record) !== isArchived) continue
      const date = dateOf(record)
      let [low, high] = [0, merged.length]
      while (low < high) {
        const middle = (low + high) >> 1
        const other = merged[middle]
        if (other && dateOf(other) >= date) low = middle + 1
        else high = middle
      }
      merged.splice(low, 0, record)
    }
    return merged
  },
})

/** The account that the user has chosen. If there is none: an approved debit-card account, or else the primary one. */
const activeAccount: FieldPolicy<Reference | null> = {
  // The host may have answered before the user chose another account.
  merge: (chosen, answered) => chosen ?? answered,
  read: (chosen, { readField }) => {
    if (chosen) return chosen
    const accounts = readField<readonly Reference[]>('accounts' satisfies keyof User) ?? []
    const isOfType = (type: number) => (account: Reference) =>
      readField('accountTypeID' satisfies keyof UserAccount, account) === type
    return (
      accounts
        .filter(isOfType(SUB_ACCOUNT_TYPE.DEBIT_CARD))
        .find(
          (account) =>
            readField('accountStatusID' satisfies keyof UserAccount, account) === ACCOUNT_STATUS.APPROVED,
        ) ??
      accounts.find(isOfType(SUB_ACCOUNT_TYPE.PRIMARY)) ??
      null
    )
  },
}

/**
 * The client never writes optimistic results, so the cache's views with and without them are the same. If Apollo read
 * both, it would compare the whole user at every change.
 */
const withOneView = (cache: InMemoryCache) => {
  const diff = cache.diff.bind(cache)
  cache.diff = ((options: Cache.DiffOptions) => diff({ ...options, optimistic: true })) as typeof cache.diff
  return cache
}

/** Fields whose lists are merged in their own way, or whose value is computed. */
const ownPolicies: Readonly<Record<string, Readonly<Record<string, FieldPolicy>>>> = {
  User: {
    activeAccount,
    archivedTransactions: transactionList(1),
    banks: wholeList,
    payCards: wholeList,
  },
  UserAccount: { transactions: { ...transactionList(0), read: readInPieces } },
}

/** The client's store of account data. Holds each record once, by type name and id. */
export const makeCache = () => {
  const policies = Object.entries(records).map(([type, { hasId, lists }]): [string, TypePolicy] => [
    type,
    {
      // An answer may contain only some fields of a record without an id. The others stay.
      ...(!hasId && { merge: true }),
      fields: {
        ...Object.fromEntries(lists.map((name) => [name, growingList])),
        ...localPolicies(localFields[type as keyof typeof localFields] ?? {}),
        ...ownPolicies[type],
      },
    },
  ])
  return withOneView(
    new InMemoryCache({
      typePolicies: {
        Query: { fields: { user: { keyArgs: ['userID'] } } },
        ...Object.fromEntries(policies),
      },
    }),
  )
}
