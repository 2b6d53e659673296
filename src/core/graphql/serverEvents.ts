import records from 'virtual:records'
import type { ApolloCache, Reference, TypedDocumentNode } from '@apollo/client'
import {
  AccountFields,
  BalanceFields,
  TransactionNetworkFields,
} from '../../../contract/documents/fragments.graphql'
import type subscriptions from '../../../contract/documents/subscriptions.graphql'
import type { NotificationSetting, UserBank } from '../../../contract/records'
import type { AccountPatch, MoneyAnswer, UserPatch } from '../services/AppEvent'
import { joined } from './makeCache'
import { defaultUserAccount } from './signedOutUser'
import { type WrittenRecord, writeRecord } from './writeRecord'

/** What each subscription delivers. */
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

/** A transaction that the client holds, whichever list shows it. */
export const cachedTransaction = (cache: ApolloCache, transID: number) =>
  cache.readFragment({ id: `AccountTransaction:${transID}`, ...TransactionNetworkFields })

/** Changes a list of the user that has been loaded; one that has not will be complete when it is. */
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

/** A new account takes the usual values for what the host leaves out; one of another user is passed over. */
const mergeAccounts = (cache: ApolloCache, accounts: readonly AccountPatch[], userID: number) => {
  const own = accounts.flatMap(({ accountStatusID, ...account }) => {
    const id = account.accountID
    const isKnown = cache.readFragment({ id: `UserAccount:${id}`, ...AccountFields }) !== null
    if (!isKnown && account.userID !== userID) return []
    // The status 0 says nothing.
    const status = accountStatusID ? { accountStatusID } : {}
    return [{ ...(isKnown ? {} : defaultUserAccount), ...account, ...status, id }]
  })
  joinList(cache, userID, 'accounts', own)
}

/** Without those of which the client knows a later state: a repeated call gets its first answer. */
const transactionsOf = (cache: ApolloCache, { transaction, transactions }: MoneyAnswer) =>
  (transaction ? [transaction] : (transactions ?? [])).filter(
    ({ id, updateDate }) => !((cachedTransaction(cache, id)?.updateDate ?? 0) > updateDate),
  )

/** Every update names its records by id and touches nothing else, however much the cache holds. */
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

  /** New transactions and changed balances, each in its own account. */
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

  /** Changes transactions that the client holds, and adds none. */
  TransactionStateUpdated: (cache: ApolloCache, answer: MoneyAnswer) => {
    for (const transaction of transactionsOf(cache, answer)) {
      if (cachedTransaction(cache, transaction.id)) {
        writeRecord(cache, { ...transaction, __typename: 'AccountTransaction' })
      }
    }
  },

  /** Every other event brings part of the user. */
  DefaultSubscription: (cache: ApolloCache, user: UserPatch, userID: number) =>
    writeRecord(cache, { ...user, __typename: 'User', id: userID }),
} satisfies { readonly [Name in keyof Pushed]?: Updater<Pushed[Name]> } & Record<string, unknown>

type Updaters = typeof updaters
type UpdaterName = keyof Updaters

/** How many have been applied. */
export const serverEvents = { count: 0 }

/** Writes into the cache what the host pushed, or what a screen has had as its answer. */
export const applyServerEvent = <Name extends UpdaterName>(
  cache: ApolloCache,
  name: Name,
  payload: Parameters<Updaters[Name]>[1],
  userID: number,
) => {
  serverEvents.count += 1
  const update = updaters[name] as (cache: ApolloCache, payload: unknown, userID: number) => void
  cache.batch({ update: () => update(cache, payload, userID) })
}

/**
 * Writes the answer to a money call that was sent after so many server events. Balances bear no date: those that differ from
 * what was pushed since are left out, and the result says that they must be asked for.
 */
export const applyMoneyAnswer = (
  cache: ApolloCache,
  answer: MoneyAnswer,
  userID: number,
  eventsBefore = serverEvents.count,
) => {
  const isDoubtful =
    serverEvents.count !== eventsBefore &&
    (answer.balances ?? []).some(({ available, currentBal, id }) => {
      const known = cache.readFragment({ id: `AccountBalance:${id}`, ...BalanceFields })
      return known && (known.available !== available || known.currentBal !== currentBal)
    })
  const certain = isDoubtful ? { ...answer, balances: [] } : answer
  applyServerEvent(cache, 'TransactionBalancesUpdated', certain, userID)
  return { mustAsk: isDoubtful }
}

export const updaterNameOf = (eventName: string): UpdaterName =>
  Object.hasOwn(updaters, eventName) ? (eventName as UpdaterName) : 'DefaultSubscription'
