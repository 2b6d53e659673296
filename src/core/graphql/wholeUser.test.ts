import { gql } from '@apollo/client'
import { expect, test } from 'vitest'
import type { User } from '../../../contract/records'
import { exampleTransaction } from '../../features/accounts/transactions/exampleTransaction'
import { makeCache } from './makeCache'
import { wholeUser } from './wholeUser'
import { writeRecord } from './writeRecord'

const query = gql`
  query {
    user {
      id
      accounts { id transactions { id } }
      activeAccount { id transactions { id } }
    }
  }
`

test('a long history keeps its order, and a new transaction does not replace the other objects', () => {
  const cache = makeCache()
  const account = { __typename: 'UserAccount', id: 10 } as const
  const add = (...ids: number[]) => {
    const transactions = ids.map((transID) => exampleTransaction({ transID, sortDate: transID }))
    writeRecord(cache, { ...account, transactions })
  }
  const read = () => {
    const data = cache.readQuery<{ user: User }>({ query })
    return data ? wholeUser(data.user).activeAccount.transactions : []
  }
  const newestFirst = Array.from({ length: 250 }, (_, index) => 250 - index)
  add(...newestFirst)
  cache.writeQuery({
    query: gql`query { user { id accounts { id } activeAccount { id } } }`,
    data: { user: { __typename: 'User', id: 1, accounts: [account], activeAccount: account } },
  })

  const before = read()
  expect(before.map(({ id }) => id)).toEqual(newestFirst)
  add(251)
  const after = read()
  expect(after.map(({ id }) => id)).toEqual([251, ...newestFirst])
  expect(after.slice(1).every((transaction, index) => transaction === before[index])).toBe(true)
})
