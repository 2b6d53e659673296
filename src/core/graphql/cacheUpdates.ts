import records from 'virtual:records'
import type { ApolloCache, Reference, TypedDocumentNode } from '@apollo/client'
import {
  AccountFields,
  BalanceFields,
  TransactionNetworkFields,
} from '../../../contract/documents/fragments.graphql'
import type subscriptions from '../../../contract/documents/subscriptions.graphql'
import type { AccountTransaction, NotificationSetting, UserBank } from '../../../contract/records'
import type { AccountPatch, MoneyAnswer, UserPatch } from '../services/AppEvent'
import { joined } from './makeCache'
import { defaultUserAccount } from './signedOutUser'
import { type WrittenRecord, writeRecord } from './writeRecord'

/** The payload of each subscription. */
type Pushed = {
  [Name in keyof typeof subscriptions]: (typeof subscriptions)[Name] extends TypedDocumentNode<
    infer Answer,
    infer _
  >
    ? NonNullable<Answer[Name & keyof Answer]>
    : never
}

type Updater<Payload> = (cache: ApolloCache, payload: Payload, userID: number) => void

type UserList = 'accounts' | 'banks' | 'payCards' | 'notificationSettings'
type Listed = { readonly id: number }

/** Reads a transaction from the cache, whichever list it is in. */
export const cachedTransaction = (cache: ApolloCache, transID: number) =>
  cache.readFragment({ id: `AccountTransaction:${transID}`, ...TransactionNetworkFields })

/** Changes one of the user's lists, if it is loaded. If not, it will be complete when it is loaded. */
const changeList = (
  cache: ApolloCache,
  userID: number,
  list: UserList,
  change: (known: readonly Reference[]) => readonly Reference[],
) =>
  cache.modify<Record<UserList, readonly Reference[]>>({ id: `User:${userID}`, fields: { [list]: change } })

const typeOf = (list: UserList) => records.User?.fields[list]

const joinList = (cache: ApolloCache, userID: number, list: UserList, added: readonly Listed[]) => {
  const __typename = typeOf(list)
  for (const record of added) writeRecord(cache, { ...record, __typename } as WrittenRecord)
  const references = added.map(({ id }) => ({ __ref: `${__typename}:${id}` }))
  changeList(cache, userID, list, (known) => joined(known, references))
}

const leaveList = (cache: ApolloCache, userID: number, list: UserList, removed: readonly Listed[]) => {
  const gone = new Set(removed.map(({ id }) => `${typeOf(list)}:${id}`))
  changeList(cache, userID, list, (known) => known.filter(({ __ref }) => !gone.has(__ref)))
}

/**
 * A new account gets default values for the fields that the host leaves out. New accounts of other users are ignored.
 */
const mergeAccounts = (cache: ApolloCache, accounts: readonly AccountPatch[], userID: number) => {
  const own = accounts.flatMap(({ accountStatusID, ...account }) => {
    const id = account.accountID
    const isKnown = cache.readFragment({ id: `UserAccount:${id}`, ...AccountFields }) !== null
    if (!isKnown && account.userID !== userID) return []
    // 0 means that the host doesn't say the status.
    const status = accountStatusID ? { accountStatusID } : {}
    return [{ ...(isKnown ? {} : defaultUserAccount), ...account, ...status, id }]
  })
  joinList(cache, userID, 'accounts', own)
}

/** Returns the state of the cache if it is newer: a live event may overtake an answer. */
export const newestOf = (cache: ApolloCache, transaction: AccountTransaction) => {
  const cached = cachedTransaction(cache, transaction.id)
  return cached && cached.updateDate > transaction.updateDate ? cached : transaction
}

/**
 * Leaves out transactions that the cache has in a newer state: a repeated call gets its first answer again, and a live
 * event may overtake an answer.
 */
export const transactionsOf = (cache: ApolloCache, { transaction, transactions }: MoneyAnswer) =>
  (transaction ? [transaction] : (transactions ?? [])).filter((one) => newestOf(cache, one) === one)

/** Each updater writes only the records that the event names, so it is fast however much the cache holds. */
const updaters = {
  AccountCreated: mergeAccounts,
  AccountRenamed: mergeAccounts,
  AccountUpdated: mergeAccounts,

  BankCreated: (cache: ApolloCache, banks: readonly UserBank[], userID: number) =>
    joinList(cache, userID, 'banks', banks),
  BankVerified: (cache: ApolloCache, banks: readonly UserBank[], userID: number) =>
    joinList(cache, userID, 'banks', banks),
  BankRemoved: (cache: ApolloCache, banks: readonly UserBank[], userID: number) =>
    leaveList(cache, userID, 'banks', banks.slice(0, 1)),

  NotificationUpdated: (cache: ApolloCache, settings: readonly NotificationSetting[], userID: number) =>
    joinList(
      cache,
      userID,
      'notificationSettings',
      settings.map((setting) => ({ ...setting, id: setting.notificationTypeID })),
    ),

  PayCardActivated: (cache: ApolloCache, { payCards = [] }: UserPatch, userID: number) =>
    joinList(cache, userID, 'payCards', payCards),
  PayCardRemoved: (cache: ApolloCache, { payCards = [] }: UserPatch, userID: number) =>
    leaveList(cache, userID, 'payCards', payCards),

  /** Writes new transactions and changed balances to their accounts. */
  TransactionBalancesUpdated: (cache: ApolloCache, answer: MoneyAnswer) => {
    const balances = answer.balances ?? []
    const transactions = transactionsOf(cache, answer)
    for (const accountID of new Set([...balances, ...transactions].map((record) => record.accountID))) {
      const isOfAccount = (record: { accountID: number }) => record.accountID === accountID
      writeRecord(cache, {
        __typename: 'UserAccount',
        id: accountID,
        balances: balances.filter(isOfAccount),
        transactions: transactions.filter(isOfAccount),
      })
    }
  },

  /** Changes only transactions that are in the cache already. */
  TransactionStateUpdated: (cache: ApolloCache, answer: MoneyAnswer) => {
    for (const transaction of transactionsOf(cache, answer)) {
      const cached = cachedTransaction(cache, transaction.id)
      // Sorting a long list takes a while, so this is done only if the transaction has moved.
      if (cached?.sortDate === transaction.sortDate) {
        writeRecord(cache, { ...transaction, __typename: 'AccountTransaction' })
      } else if (cached) updaters.TransactionBalancesUpdated(cache, { transaction })
    }
  },

  /** All other events contain changed fields of the user. */
  DefaultSubscription: (cache: ApolloCache, user: UserPatch, userID: number) =>
    writeRecord(cache, { ...user, __typename: 'User', id: userID }),
} satisfies { readonly [Name in keyof Pushed]?: Updater<Pushed[Name]> } & Record<string, unknown>

type Updaters = typeof updaters
type UpdaterName = keyof Updaters

/** How many changes have been applied: those that the host pushed and those of this client. */
export const cacheUpdates = { count: 0 }

/** Writes to the cache what the host has pushed, or what a screen got as an answer. */
export const applyUpdate = <Name extends UpdaterName>(
  cache: ApolloCache,
  name: Name,
  payload: Parameters<Updaters[Name]>[1],
  userID: number,
) => {
  cacheUpdates.count += 1
  const update = updaters[name] as (cache: ApolloCache, payload: unknown, userID: number) => void
  cache.batch({ update: () => update(cache, payload, userID) })
}

/**
 * Writes the answer to a money call. `updatesBefore` is the value of `cacheUpdates.count` when the call was sent.
 * Balances have no date. So if there have been updates since then and a balance differs, none of the answer's balances
 * are written, and `mustAsk` tells the caller to load them again.
 */
export const applyMoneyAnswer = (
  cache: ApolloCache,
  answer: MoneyAnswer,
  userID: number,
  updatesBefore = cacheUpdates.count,
) => {
  const isDoubtful =
    cacheUpdates.count !== updatesBefore &&
    (answer.balances ?? []).some(({ available, currentBal, id }) => {
      const known = cache.readFragment({ id: `AccountBalance:${id}`, ...BalanceFields })
      return known && (known.available !== available || known.currentBal !== currentBal)
    })
  const certain = isDoubtful ? { ...answer, balances: [] } : answer
  applyUpdate(cache, 'TransactionBalancesUpdated', certain, userID)
  return { mustAsk: isDoubtful }
}

export const updaterNameOf = (eventName: string): UpdaterName =>
  Object.hasOwn(updaters, eventName) ? (eventName as UpdaterName) : 'DefaultSubscription'
