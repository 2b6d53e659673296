import { formatMoney } from '../../../locale/formats/formatMoney'
import { type CellValue, type Grid, type GridCell, writeDay } from './statementGrid'

/** Tells spreadsheet programs that the accents are UTF-8. */
const byteOrderMark = '\uFEFF'

/**
 * Where a cell begins with a sign that spreadsheet programs take for a formula's. Some split at other signs than commas, and
 * then heed no quotes within a line.
 */
const formulaStart = /(^|[;|\t\r\n])"*(?=[=+\-@])/g

const textOf = (value: CellValue, locale: string) => {
  // A payee may be called "=1+1".
  if (typeof value === 'string') return value.replace(formulaStart, "$&'")
  if (value instanceof Date) return writeDay(value, locale)
  const { amount, currencyCode } = value
  return currencyCode ? formatMoney(locale, amount, currencyCode) : amount.toFixed(2)
}

const quoted = (text: string) => (/[",;\t\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text)

/** The grid as comma-separated text. */
export const csvOf = (grid: Grid, locale: string) => {
  const fieldsOf = ({ columns, value }: GridCell) => quoted(textOf(value, locale)) + ','.repeat(columns)
  return byteOrderMark + grid.map((row) => `${row.map(fieldsOf).join('').replace(/,+$/, '')}\r\n`).join('')
}
