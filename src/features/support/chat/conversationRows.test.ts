import { expect, test } from 'vitest'
import { conversationRows } from './conversationRows'

test('each day has one heading, and loading older messages does not change the rows below', () => {
  const messages = Array.from({ length: 60 }, (_, index) => ({
    index,
    authorID: index % 3 ? 'ana' : 'luis',
    body: '',
    dateCreated: new Date(2026, 0, 1, index * 5).toISOString(),
    requestID: null,
    transactionIDs: [],
  }))
  const all = conversationRows(messages)
  const days = all.flatMap((row) => (row.kind === 'day' ? [row.date.getDate()] : []))
  expect(days).toEqual(Array.from({ length: 13 }, (_, day) => day + 1))

  for (let first = 1; first < messages.length; first++) {
    const [older, ...rows] = conversationRows(messages.slice(first))
    expect(older?.kind).toBe('older')
    expect(rows).toEqual(all.slice(-rows.length))
  }
})
