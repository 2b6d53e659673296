import type { ApolloClient } from '@apollo/client'
import { expect, test } from 'vitest'
import { AccountPaging } from '../../../contract/documents/fragments.graphql'
import type { User } from '../../../contract/records'
import { applyUpdate } from '../../core/graphql/cacheUpdates'
import { firstCursor, localFields, makeCache } from '../../core/graphql/makeCache'
import { writeRecord } from '../../core/graphql/writeRecord'
import { exampleTransaction } from '../../features/accounts/transactions/exampleTransaction'
import { reloadUser } from './accountOperations'

const newest = (transID: number, count: number) =>
  Array.from({ length: count }, (_, index) => exampleTransaction({ transID: transID - index }))

test.each([
  ['nothing known is among the newest: more may be missing', 10, newest(30, 10), firstCursor],
  ['one sent meanwhile is known, and more may be missing below it', 25, newest(30, 10), firstCursor],
  ['the oldest of the newest was known', 21, newest(30, 10), 5],
  ['the newest are all that there is', 10, newest(30, 9), 5],
])('after an interruption, %s', async (_, known, transactions, cursor) => {
  const cache = makeCache()
  writeRecord(cache, {
    __typename: 'UserAccount',
    id: 10,
    ...Object.fromEntries(Object.keys(localFields.UserAccount).map((name) => [name, 5])),
  })
  const userWith = (list: typeof transactions) =>
    ({ accounts: [{ id: 10, transactions: list }], activeAccount: { transactions: [] } }) as unknown as User
  const client = { cache, query: async () => ({ data: { user: userWith(transactions) } }) }
  await reloadUser(client as unknown as ApolloClient, userWith(newest(known, 1)), 10)
  const { __typename, ...after } = cache.readFragment({ id: 'UserAccount:10', ...AccountPaging }) ?? {}
  expect(new Set(Object.values(after))).toEqual(new Set([cursor]))
})

test('an answer that is older than a live event is asked for again', async () => {
  const cache = makeCache()
  const asked: string[] = []
  const query = async () => {
    asked.push('user')
    if (asked.length === 1) applyUpdate(cache, 'DefaultSubscription', { currency: 'MXN' }, 1)
    return { data: null }
  }
  await reloadUser({ cache, query } as unknown as ApolloClient, { id: 1 } as User, 10)
  expect(asked).toEqual(['user', 'user'])
})
