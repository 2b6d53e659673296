/*
 * Lays out a statement as rows of cells that don't depend on a file format, so the CSV and
 * workbook writers can share them. The data is first turned into a mapping of accounts and a map
 * of partners. From these come three blocks, stacked in this order: a header with addresses, a
 * summary per account and currency, and the activity of each account. Dates and amounts stay typed
 * values in their cells, and the writers format them for the locale.
 */
import type { MessageId } from '../../../../contract/MessageId'
import type { StatementData } from '../../../../contract/StatementData'
import { writeDate } from '../../../ui/forms/dateEntry'
import { dateFormatOf } from '../../../ui/forms/dateFormatOf'
import { getAccountDisplayName } from '../accountNames'
import { buildAccountsMapping } from './accountsMapping'
import { describeTransaction, mapPartnerTransactions } from './describeTransaction'
import { addressee, contacts } from './statementHeader'
import { summaryRows, summaryTitles } from './summaryTable'

export type FormatMessage = (id: MessageId, values?: Readonly<Record<string, string>>) => string

/** A text, a day in UTC, or money. Without a currency, only the amount is shown. */
export type CellValue = string | Date | { readonly amount: number; readonly currencyCode?: string }

export interface GridCell {
  readonly value: CellValue
  /** The number of columns and rows that the cell covers. */
  readonly columns: number
  /**
   * The cell doesn't move later rows down. The grid itself must leave blank rows beneath it.
   */
  readonly rows?: number
  readonly isHeading?: boolean
  /** For the titles of columns with amounts. */
  readonly isRight?: boolean
}

/** Rows of cells. Each cell begins where the one before it ends. */
export type Grid = readonly (readonly GridCell[])[]

/** A day in UTC, in the locale's date format. */
export const writeDay = (day: Date, locale: string) =>
  writeDate(day.toISOString().slice(0, 10), dateFormatOf(locale))

const cell = (value: CellValue, columns: number): GridCell => ({ value, columns })
const heading = (value: CellValue, columns: number): GridCell => ({ value, columns, isHeading: true })
const blankRows = (count: number): Grid => Array.from({ length: count }, () => [])

/** The statement as a table with twelve columns, in the user's language. */
export const statementGrid = (data: StatementData, formatMessage: FormatMessage, locale: string): Grid => {
  // The translated pattern sets the order and punctuation of label and value, so they aren't
  // joined here.
  const labelled = (labelId: MessageId, value: string) =>
    formatMessage('global.{label}: {value}', { label: formatMessage(labelId), value })
  const accountsMapping = buildAccountsMapping(data)
  const partnerTransactionsMapping = mapPartnerTransactions(data)
  const accounts = [...accountsMapping.values()].map((account) => ({
    ...account,
    name: getAccountDisplayName(formatMessage, account),
  }))

  // The two address cells cover 10 rows: their own and the 9 blank ones after it. Change both
  // numbers together.
  const header: Grid = [
    [heading(formatMessage('global.Account_Statement'), 3)],
    [
      cell(labelled('global.Account_ID', data.user.email), 3),
      cell(
        ` / ${writeDay(new Date(data.startDate), locale)} - ${writeDay(new Date(data.endDate), locale)}`,
        3,
      ),
    ],
    [
      { ...cell(addressee(data.user), 6), rows: 10 },
      { ...cell(contacts(formatMessage), 6), rows: 10 },
    ],
    ...blankRows(9),
    [cell(formatMessage('Statement_Days'), 12)],
    ...blankRows(2),
  ]

  // The sums arrive in cents and are divided by 100, so 14030 becomes 140.3. They carry no
  // currency, because it has a column of its own. Only the titles from the third column on stand
  // above amounts and are aligned right.
  const summary: Grid = [
    [heading(formatMessage('global.Account_Summary'), 12)],
    summaryTitles.map((id, column) => ({ ...heading(formatMessage(id), 2), isRight: column > 1 })),
    ...summaryRows(accountsMapping, formatMessage).map(({ cents, currencyCode, name }) => [
      cell(name, 2),
      cell(currencyCode, 2),
      ...cents.map((sum) => cell({ amount: sum / 100 }, 2)),
    ]),
    ...blankRows(3),
  ]

  // One block per account, in the order of the mapping. An account without transactions keeps its
  // titles and gets a row that says so.
  const activity = accounts.flatMap(
    ({ accountNum, name, transactions }): Grid => [
      [heading(labelled('global.Account_Activity', `${name} (${accountNum})`), 1)],
      [
        heading(formatMessage('global.Date'), 2),
        heading(formatMessage('global.Description'), 8),
        { ...heading(formatMessage('global.Amount'), 2), isRight: true },
      ],
      ...transactions.map((transaction) => [
        cell(new Date(transaction.sortDate), 2),
        cell(describeTransaction(transaction, accountsMapping, formatMessage, partnerTransactionsMapping), 8),
        cell({ amount: transaction.amount, currencyCode: transaction.currencyCode }, 2),
      ]),
      ...(transactions.length === 0 ? [[cell(formatMessage('global.No_account_activity'), 10)]] : []),
      ...blankRows(3),
    ],
  )

  return [...header, ...summary, ...activity]
}
