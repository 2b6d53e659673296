import { expect, test } from 'vitest'
import { metadata } from '../../editions/tolvana/metadata.ts'
import { textOfPdf } from '../../src/ui/pdf/textOfPdf.ts'
import { statementData } from '../calls/statements.ts'
import { startTestHost } from '../startTestHost.ts'
import { drawStatement } from './drawStatement.ts'

const { control, parts, signedIn } = startTestHost()

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString()

test("a long year's statement has every transaction and ends with the closing balances, in its reader's language", async () => {
  const { userID } = await signedIn()
  await control('transactions', { count: 600 })
  const { records } = parts()
  const user = records.users.get(userID)
  if (!user) throw new Error('The demo user is missing')
  const data = statementData(records, user, { fromDate: daysAgo(365), toDate: daysAgo(0) })
  const lines = textOfPdf(await drawStatement(data, metadata, ['es-MX'])).split('\n')

  const balances = data.balanceHistoryEnd.map(({ currentBal }) =>
    currentBal.toLocaleString('es-MX', { minimumFractionDigits: 2 }),
  )
  expect(lines).toEqual(
    expect.arrayContaining(['Saldo final', ...balances, expect.stringMatching(/^Página 1 de \d+$/)]),
  )
  expect(lines.filter((line) => /^\d\d\/\d\d\/\d{4}$/.test(line))).toHaveLength(data.transactions.length)
})

test('who asks for a statement gets a document, also of a time without any money', async () => {
  const ana = await signedIn()
  const statementParams = JSON.stringify({ fileFormat: 'pdf', fromDate: daysAgo(900), toDate: daysAgo(890) })
  const path = `/server/user/${ana.userID}/transactionStatements`
  const { status, text } = await ana.send('GET', path, { query: { statementParams } })
  expect([status, text.slice(0, 5)]).toEqual([200, '%PDF-'])
})
