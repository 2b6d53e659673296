/*
 * Tests the way from statement data through the grid to CSV text and workbook files. One shared
 * set of data covers three accounts, two currencies, partners and a pending transaction, and its
 * texts contain characters that CSV and spreadsheet programs treat specially. The CSV tests
 * compare exact text in several locales, while the workbook test unpacks the zip archive and looks
 * at its XML.
 */
import { inflateRawSync } from 'node:zlib'
import { IntlMessageFormat } from 'intl-messageformat'
import { expect, test } from 'vitest'
import { SUB_ACCOUNT_TYPE, TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { StatementData } from '../../../../contract/StatementData'
import { editionNamed } from '../../../../editions/editions'
import { textsOf } from '../../../locale/messages/loadTexts'
import { Messages } from '../../../locale/messages/Messages'
import { csvOf } from './csvOf'
import { statementGrid } from './statementGrid'
import { xlsxOf } from './xlsxOf'

const { ACCOUNT_TRANSFER, CARD, CURRENCY_CONVERSION, DEPOSIT, MONEY_REQUEST, TRANSFER } = TRANS_TYPE
const [wallet, card, savings] = [10, 11, 12]

type Transaction = StatementData['transactions'][number]
/** A transaction on this day of December 2026, one second before the day ends in UTC. */
const transaction = (day: number, changes: Partial<Transaction>): Transaction => {
  // Months count from 0, so 11 is December. So late in the day, a date written in a time zone east
  // of UTC would already show the next day.
  const at = Date.UTC(2026, 11, day, 23, 59, 59)
  return {
    accountID: wallet,
    amount: 0,
    currencyCode: 'USD',
    transStateID: TRANS_STATE.COMPLETE,
    transTypeID: TRANSFER,
    transSubTypeID: null,
    partnerTransactionID: null,
    description: '',
    sortDate: at,
    updateDate: at,
    ...changes,
  }
}

const account = { accountName: '', accountTypeID: SUB_ACCOUNT_TYPE.PRIMARY }
const noNames = { partnerName1: '', partnerName2: '', partnerName3: '', partnerName4: '' }
/**
 * The accounts are deliberately not in the order of the expected statement, where the primary
 * account comes first. No partner has the transID 504, so that transfer reads just "From". The
 * pending 999 must appear neither in the activity nor in the totals.
 */
const data: StatementData = {
  appId: 1,
  startDate: '2026-12-01T00:00:00.000Z',
  endDate: '2026-12-31T23:59:59.999Z',
  user: {
    ...{ name1: 'Ana', name2: '', name3: 'Morales', name4: '', email: 'ana@example.com' },
    ...{ addressLine1: '418 Juniper Street, Apt 3', addressLine2: '', addressLine3: '', addressLine4: '' },
    ...{ addressLocality: 'San Antonio', addressRegion: 'TX', addressPostcode: '78207' },
    addressCountryCode: 'US',
  },
  accounts: [
    { ...account, accountID: savings, accountNum: 10_120_042, accountName: '+Rent', accountTypeID: 2 },
    { ...account, accountID: wallet, accountNum: 10_104_838 },
    { ...account, accountID: card, accountNum: 10_112_757, accountTypeID: SUB_ACCOUNT_TYPE.DEBIT_CARD },
  ],
  balanceHistoryEnd: [
    { accountID: wallet, currencyCode: 'USD', currentBal: 140.3 },
    { accountID: wallet, currencyCode: 'MXN', currentBal: 1785 },
    { accountID: card, currencyCode: 'USD', currentBal: 0.1 },
    { accountID: savings, currencyCode: 'USD', currentBal: 7 },
  ],
  transactions: [
    transaction(2, { amount: 1250.5, transTypeID: DEPOSIT, description: '=1+1' }),
    transaction(3, { amount: -10, partnerTransactionID: 501, description: 'Dinner,\n"finally"' }),
    transaction(4, { amount: 50, transTypeID: MONEY_REQUEST, partnerTransactionID: 501 }),
    transaction(5, { amount: -100, transTypeID: CURRENCY_CONVERSION }),
    transaction(5, { amount: 1785, currencyCode: 'MXN', transTypeID: CURRENCY_CONVERSION }),
    transaction(6, { amount: -20.1, transTypeID: ACCOUNT_TRANSFER, partnerTransactionID: 503 }),
    transaction(7, { amount: 5, transTypeID: ACCOUNT_TRANSFER, partnerTransactionID: 504 }),
    transaction(8, { amount: 999, transStateID: TRANS_STATE.PENDING }),
    transaction(9, {
      ...{ accountID: card, amount: -20, description: 'Plaza Pharmacy' },
      ...{ transTypeID: CARD, transSubTypeID: TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE },
    }),
  ],
  partnerTransactions: [
    { ...noNames, transID: 501, accountID: 900, partnerName1: 'Luis', partnerName3: 'Morales' },
    { ...noNames, transID: 503, accountID: card },
  ],
}

/**
 * Uses the real texts of the app. Where both sets have the same key, the text from "app" wins.
 */
const messagesIn = async (locale: string, language: 'en' | 'es' | 'fr' | 'tl') => {
  const texts = { ...(await textsOf('start', language)), ...(await textsOf('app', language)) }
  const { appSettings } = editionNamed('tolvana').metadata
  const messages = new Messages({ locale, texts, Format: IntlMessageFormat, appSettings })
  return (id: MessageId, values?: Readonly<Record<string, string>>) => String(messages.format(id, values))
}

// Beginning balances are worked back from the end. For the primary account in USD, credits are
// 1250.50 + 50 + 5 = 1305.50 and debits are 10 + 100 + 20.10 = 130.10, so it began with 140.30 -
// 1305.50 + 130.10 = -1035.10.
test('a CSV statement has exact balances, the names of all people and no formulas', async () => {
  const csv = csvOf(statementGrid(data, await messagesIn('en-US', 'en'), 'en-US'), 'en-US')
  // The file must begin with a byte order mark and end its lines with CRLF. The next check removes
  // both, to keep the expected text readable.
  expect(csv.startsWith('\uFEFFAccount Statement\r\n')).toBe(true)
  expect(csv.replaceAll('\r\n', '\n').slice(1)).toBe(`Account Statement
Account ID: ana@example.com,,, / 12/01/2026 - 12/31/2026
"Ana Morales
418 Juniper Street, Apt 3
San Antonio TX 78207, US",,,,,,"Questions about your account(s)?
Call us at +1 (800) 555-0110
Need help with your debit card?
Email us at cards@tolvana.example"
${'\n'.repeat(9)}Dates follow universal time (UTC) and may differ from your local date by a day.


Account Summary
Account,,Currency,,Beginning balance,,Total credits,,Total debits,,Ending balance
Primary (4838),,MXN,,0.00,,1785.00,,0.00,,1785.00
,,USD,,-1035.10,,1305.50,,-130.10,,140.30
Debit Card (2757),,USD,,20.10,,0.00,,-20.00,,0.10
'+Rent (42),,USD,,7.00,,0.00,,0.00,,7.00



Account Activity: Primary (10104838)
Date,,Description,,,,,,,,Amount
12/07/2026,,Account Transfer - From,,,,,,,,$5.00
12/06/2026,,Account Transfer - To Debit Card,,,,,,,,-$20.10
12/05/2026,,Currency Conversion - Conversion From USD,,,,,,,,-$100.00
12/05/2026,,Currency Conversion - Conversion To MXN,,,,,,,,"MX$1,785.00"
12/04/2026,,Money Request - From Luis Morales,,,,,,,,$50.00
12/03/2026,,"Transfer - To Luis Morales - Dinner, ""finally""",,,,,,,,-$10.00
12/02/2026,,Deposit - =1+1,,,,,,,,"$1,250.50"



Account Activity: Debit Card (10112757)
Date,,Description,,,,,,,,Amount
12/09/2026,,Purchase - Plaza Pharmacy,,,,,,,,-$20.00



Account Activity: +Rent (10120042)
Date,,Description,,,,,,,,Amount
No account activity



`)
})

// An apostrophe goes before a formula sign that directly follows a semicolon, line break, tab or
// bar, even with a quotation mark between them. In the last row no sign directly follows the
// semicolon, so the text only gets quotation marks.
test.each([
  ['x;=1+1;y', `"x;'=1+1;y"`],
  ['x;"=1+1;y', `"x;""'=1+1;y"`],
  ['x\n@SUM(1)\t+1|-1', `"x\n'@SUM(1)\t'+1|'-1"`],
  ['Rent; 2 = 1 + 1 - me@example.com', '"Rent; 2 = 1 + 1 - me@example.com"'],
])('a program that splits at other characters than commas finds no formula in %j', (value, field) => {
  expect(csvOf([[{ value, columns: 1 }]], 'en-US')).toBe(`\uFEFF${field}\r\n`)
})

// The locale decides how dates and amounts look, the language decides the words. The expected
// texts may stop within the amount, because toContain accepts a part of a line. The French amount
// is in quotation marks because of its decimal comma.
test.each([
  ['es-MX', 'es', '04/12/2026,,Solicitud de dinero - Pagada por Luis Morales,,,,,,,,USD'],
  ['fr-CA', 'fr', '2026-12-06,,Transfert entre comptes - Vers Carte de débit,,,,,,,,"-20,10'],
  ['en-US', 'tl', '12/06/2026,,Transfer sa sariling account - Papunta sa Debit card,,,,,,,,-$20.10'],
] as const)('a statement in %s with texts in "%s" has the line %s', async (locale, language, line) => {
  expect(csvOf(statementGrid(data, await messagesIn(locale, language), locale), locale)).toContain(line)
})

/** Reads a file from a zip archive. */
const fileIn = async (blob: Blob, name: string) => {
  // The first place where the name occurs is taken to be in the entry's local header, where 30
  // bytes of fixed fields come before it.
  const zip = Buffer.from(await blob.arrayBuffer())
  const header = zip.indexOf(name) - 30
  // The content begins after the name and the extra field, whose lengths are at offsets 26 and 28.
  const start = header + 30 + zip.readUInt16LE(header + 26) + zip.readUInt16LE(header + 28)
  // Offset 18 holds the compressed size. This works only for a deflated entry whose local header
  // states that size.
  return inflateRawSync(zip.subarray(start, start + zip.readUInt32LE(header + 18))).toString()
}

test('a spreadsheet has amounts and dates as numbers, and no text as a formula', async () => {
  const grid = [
    [
      { value: '=1+1', columns: 2 },
      { value: new Date('2026-12-31T23:59:59Z'), columns: 1 },
      { value: { amount: -20.1, currencyCode: 'USD' }, columns: 1 },
    ],
  ]
  const file = await xlsxOf(grid, 'en-US', 'Statements')
  const sheet = await fileIn(file, 'xl/worksheets/sheet1.xml')
  // The first cell covers A and B, so the date is in C1. 46387 is the day number of 2026-12-31, a
  // whole number because the time of day is dropped. The type "s" marks a shared string.
  expect(sheet).toMatch(/<c r="A1" s="\d+" t="s">.*<c r="C1" s="\d+"><v>46387<\/v>.*<v>-20.1<\/v>/)
  expect(sheet).not.toContain('<f>')
  // The format has one part for positive and one for negative amounts. Its quotation marks are
  // escaped because it stands in an XML attribute.
  expect(await fileIn(file, 'xl/styles.xml')).toContain(
    '&quot;$&quot;#,##0.00;&quot;-&quot;&quot;$&quot;#,##0.00',
  )
})
