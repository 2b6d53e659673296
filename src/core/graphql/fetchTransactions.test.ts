import type { ApolloClient } from '@apollo/client'
import { expect, test } from 'vitest'
import { AccountPaging } from '../../../contract/documents/fragments.graphql'
import type { AccountTransaction, UserAccount } from '../../../contract/records'
import { exampleTransaction } from '../../features/accounts/transactions/exampleTransaction'
import { applyUpdate } from './cacheUpdates'
import { fetchTransactions } from './fetchTransactions'
import { firstCursor, makeCache } from './makeCache'
import { writeRecord } from './writeRecord'

const page = (newest: number, length = 10) =>
  Array.from({ length }, (_, index) => exampleTransaction({ transID: newest - index }))

/** An account whose pages arrive when the test says so. */
const startPaging = () => {
  const cache = makeCache()
  const write = (changes: object) => writeRecord(cache, { __typename: 'UserAccount', id: 10, ...changes })
  const read = () => cache.readFragment({ id: 'UserAccount:10', ...AccountPaging })
  write({ accountID: 10, userID: 100 })
  const ask = (list: Parameters<typeof fetchTransactions>[1]) => {
    let answer = (_: unknown) => {}
    const query = () =>
      new Promise((resolve) => {
        answer = resolve
      })
    const client = { cache, query } as unknown as ApolloClient
    const account = { accountID: 10, userID: 100, ...read() } as UserAccount
    const end = fetchTransactions(client, list, account)
    return (transactions: readonly AccountTransaction[]) => {
      answer({ data: { list: { transactions } } })
      return end
    }
  }
  const cursors = () => [read()?.lastUpdateDateCompleteMoneyIn, read()?.lastUpdateDateCompleteMoneyOut]
  return { ask, cache, cursors, write }
}

test('paging continues after the last transaction of a full page, and ends with a shorter page', async () => {
  const { ask, cursors } = startPaging()
  await ask('TransactionsComplete')(page(100))
  expect(cursors()).toEqual([91, 91])
  await ask('TransactionsCompleteMoneyOut')(page(90, 3))
  expect(cursors()).toEqual([91, 0])
})

test('a late answer does not move a cursor back', async () => {
  const { ask, cursors } = startPaging()
  const [answerAll, answerOut] = [ask('TransactionsComplete'), ask('TransactionsCompleteMoneyOut')]
  await answerOut(page(64))
  await answerAll(page(100))
  expect(cursors()).toEqual([91, 55])
})

test('a late answer does not move the cursors after paging has started again', async () => {
  const { ask, cursors, write } = startPaging()
  await ask('TransactionsComplete')(page(100))
  const answer = ask('TransactionsComplete')
  write({ lastUpdateDateCompleteMoneyIn: firstCursor, lastUpdateDateCompleteMoneyOut: firstCursor })
  await answer(page(90))
  expect(cursors()).toEqual([firstCursor, firstCursor])
})

test('a late answer does not move a transaction back that has changed in the meantime', async () => {
  const { ask, cache } = startPaging()
  const answer = ask('TransactionsPending')
  const changed = exampleTransaction({ transID: 98, sortDate: 101, updateDate: 101 })
  applyUpdate(cache, 'TransactionBalancesUpdated', { transactions: [changed] }, 100)
  await answer(page(100, 3))
  const transactions = [98, 100, 99].map((id) => ({ __ref: `AccountTransaction:${id}` }))
  expect(cache.extract()).toMatchObject({
    'UserAccount:10': { transactions },
    'AccountTransaction:98': { sortDate: 101 },
  })
})
