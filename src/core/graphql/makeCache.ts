import records from 'virtual:records'
import { type Cache, type FieldPolicy, InMemoryCache, type Reference, type TypePolicy } from '@apollo/client'
import { ACCOUNT_STATUS, SUB_ACCOUNT_TYPE } from '../../../contract/enumerations'
import type { AccountPaging } from '../../../contract/generated/documents'
import { pinTries } from '../../../contract/inputLimits'
import type { AccountTransaction, User, UserAccount } from '../../../contract/records'
import { readInPieces } from './wholeUser'

export type Cursor = Exclude<keyof AccountPaging, '__typename'>

/** As milliseconds this lies in the year 2248, beyond every real date: paging starts at the newest transaction. */
export const firstCursor = 2 ** 43

/** Where a list goes on whose transactions may share a date, as both sides of a transfer between own accounts do. */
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

/** What only the client knows of its records; these values hold until others are written. */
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

/** What arrives joins the list; nothing leaves it. */
export const joined = (known: readonly Reference[] = [], arriving: readonly Reference[]) => {
  const ids = new Set(known.map((record) => record.__ref))
  const added = arriving.filter((record) => !ids.has(record.__ref))
  return added.length > 0 ? [...known, ...added] : known
}
const growingList: FieldPolicy<readonly Reference[]> = { merge: joined }

/** The host always gives the whole list: what it no longer names is gone. */
const wholeList: FieldPolicy<readonly Reference[]> = { merge: false }

/**
 * The newest first. A transaction stands either in its account's list or among the archived ones, and leaves the list
 * that no longer fits. The list may hold thousands of records, so a new one finds its place by halving instead of
 * sorting all.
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

/** An approved debit-card account comes first, then the primary one. */
const activeAccount: FieldPolicy<Reference | null> = {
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
 * Nothing is written before the host has confirmed it, so the views with and without such guesses are one. Reading both
 * would make the client compare the whole user at every change.
 */
const withOneView = (cache: InMemoryCache) => {
  const diff = cache.diff.bind(cache)
  cache.diff = ((options: Cache.DiffOptions) => diff({ ...options, optimistic: true })) as typeof cache.diff
  return cache
}

/** The fields whose lists are more than what has arrived, or whose value is worked out. */
const ownPolicies: Readonly<Record<string, Readonly<Record<string, FieldPolicy>>>> = {
  User: {
    activeAccount,
    archivedTransactions: transactionList(1),
    banks: wholeList,
    payCards: wholeList,
  },
  UserAccount: { transactions: { ...transactionList(0), read: readInPieces } },
}

/** The client's store of account data: each record once, by its type name and id. */
export const makeCache = () => {
  const policies = Object.entries(records).map(([type, { hasId, lists }]): [string, TypePolicy] => [
    type,
    {
      // Part of such a record may arrive alone; the rest of it stays.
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
