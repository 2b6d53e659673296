/*
 * Reads the text back out of drawn statements and compares it with the data they were made from.
 * One test goes through the worker thread of `drawStatement`, one calls `statementPdf` directly,
 * and one downloads the file from the host as a client does. Transactions are made with `control`
 * before `statementData` collects them, because a statement shows what the records hold at that
 * time.
 */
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

/**
 * A negative number gives a time in the future.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString()

test("a PDF statement lists hundreds of transactions and the closing balances, in the user's language", async () => {
  const { userID } = await signedIn()
  await control('transactions', { count: 600 })
  const { records } = parts()
  const user = records.users.get(userID)
  if (!user) throw new Error('The demo user is missing')
  const data = statementData(records, user, { fromDate: daysAgo(365), toDate: daysAgo(0) })
  const lines = textOfPdf(await drawStatement(data, metadata, ['es-MX'])).split('\n')

  // Written without a currency, as in the tables of the PDF.
  const balances = data.balanceHistoryEnd.map(({ currentBal }) =>
    currentBal.toLocaleString('es-MX', { minimumFractionDigits: 2 }),
  )
  expect(lines).toEqual(
    expect.arrayContaining(['Saldo final', ...balances, expect.stringMatching(/^Página 1 de \d+$/)]),
  )
  // Counts the lines that hold nothing but a date. Each transaction has one in its first column,
  // so a row lost between two groups would show here.
  expect(lines.filter((line) => /^\d\d\/\d\d\/\d{4}$/.test(line))).toHaveLength(data.transactions.length)
})

test.each(['en', 'es', 'fr', 'tl'])(
  'the PDF in the language %s has all texts and amounts of the spreadsheet, for every kind of transaction',
  async (language) => {
    await control('every-kind')
    const { records } = parts()
    const ana = [...records.users.values()].find(
      ({ profiles }) => profiles.local.email.value === 'ana@example.com',
    )
    if (!ana) throw new Error('The demo user is missing')
    // Reaches a day ahead, so that transactions made just now are inside the period.
    const data = statementData(records, ana, { fromDate: daysAgo(1), toDate: daysAgo(-1) })
    const messages = messagesFor(data, metadata, language)
    const locale = messages.formattingLocale
    const printed = plain(textOfPdf(await statementPdf(data, metadata, language)))

    // The spreadsheet serves as the list of what the PDF must contain, in the same language and
    // locale.
    const grid = statementGrid(data, (id, values) => String(messages.format(id, values)), locale)
    // The first rows contain the addresses.
    const values = grid.slice(3).flatMap((row) => row.map(({ value }) => value))
    // Dates and amounts are typed values in the grid, so they are written here with the same
    // functions that the PDF uses.
    const texts = values.map((value) => {
      if (typeof value === 'string') return value
      return value instanceof Date
        ? writeDay(value, locale)
        : writeCents(locale, Math.round(value.amount * 100))
    })
    // Without this, an almost empty grid would pass the next check.
    expect(texts.length).toBeGreaterThan(100)
    // Collects the missing texts, so that a failure names them.
    expect(texts.filter((text) => !printed.includes(plain(text)))).toEqual([])
  },
)

test('a statement is a PDF even for a period without transactions', async () => {
  const ana = await signedIn()
  const statementParams = JSON.stringify({ fileFormat: 'pdf', fromDate: daysAgo(900), toDate: daysAgo(890) })
  const path = `/server/user/${ana.userID}/transactionStatements`
  const { status, text } = await ana.send('GET', path, { query: { statementParams } })
  // A PDF file starts with these five characters.
  expect([status, text.slice(0, 5)]).toEqual([200, '%PDF-'])
})
