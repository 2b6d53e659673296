import { expect, test } from 'vitest'
import { editionNamed } from '../../editions/editions.ts'
import { statementGrid, writeDay } from '../../src/features/accounts/statements/statementGrid.ts'
import { textOfPdf } from '../../src/ui/pdf/textOfPdf.ts'
import { statementData } from '../calls/statements.ts'
import { startTestHost } from '../startTestHost.ts'
import { drawStatement } from './drawStatement.ts'
import { messagesFor, statementPdf } from './statementPdf.tsx'
import { writeCents } from './statementTable.ts'

const { metadata } = editionNamed('tolvana')

const { control, parts, signedIn } = startTestHost()

/** The document breaks long lines, so all white space counts as one space. */
const plain = (text: string) => text.replace(/\s+/g, ' ')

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

test.each(['en', 'es', 'fr', 'tl'])(
  'in %s the document says all that the table says, of every kind of transaction',
  async (language) => {
    await control('every-kind')
    const { records } = parts()
    const ana = [...records.users.values()].find(
      ({ profiles }) => profiles.local.email.value === 'ana@example.com',
    )
    if (!ana) throw new Error('The demo user is missing')
    const data = statementData(records, ana, { fromDate: daysAgo(1), toDate: daysAgo(-1) })
    const messages = messagesFor(data, metadata, language)
    const locale = messages.formattingLocale
    const printed = plain(textOfPdf(await statementPdf(data, metadata, language)))

    const grid = statementGrid(data, (id, values) => String(messages.format(id, values)), locale)
    // The first rows contain the addresses.
    const values = grid.slice(3).flatMap((row) => row.map(({ value }) => value))
    const texts = values.map((value) => {
      if (typeof value === 'string') return value
      return value instanceof Date
        ? writeDay(value, locale)
        : writeCents(locale, Math.round(value.amount * 100))
    })
    expect(texts.length).toBeGreaterThan(100)
    expect(texts.filter((text) => !printed.includes(plain(text)))).toEqual([])
  },
)

test('who asks for a statement gets a document, also of a time without any money', async () => {
  const ana = await signedIn()
  const statementParams = JSON.stringify({ fileFormat: 'pdf', fromDate: daysAgo(900), toDate: daysAgo(890) })
  const path = `/server/user/${ana.userID}/transactionStatements`
  const { status, text } = await ana.send('GET', path, { query: { statementParams } })
  expect([status, text.slice(0, 5)]).toEqual([200, '%PDF-'])
})
