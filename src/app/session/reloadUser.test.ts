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
  ['starts again if the newest page is not in the cache', 10, newest(30, 10), firstCursor],
  ['starts again if the end of the newest page is not in the cache', 25, newest(30, 10), firstCursor],
  [
    'starts again if the end of the newest page is in the cache, but was older',
    10,
    [...newest(30, 9), exampleTransaction({ transID: 10, sortDate: 21 })],
    firstCursor,
  ],
  ['continues if the end of the newest page is in the cache', 21, newest(30, 10), 5],
  ['continues if the newest page is the only one', 10, newest(30, 9), 5],
])('after an interruption, paging %s', async (_, known, transactions, cursor) => {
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

test('the query is repeated if a live event arrives before the answer', async () => {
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
