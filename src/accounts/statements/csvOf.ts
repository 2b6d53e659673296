import { formatMoney } from '../../locale/formats/formatMoney'
import { type CellValue, type Grid, type GridCell, writeDay } from './statementGrid'

/** Tells spreadsheet programs that the accents are UTF-8. */
const byteOrderMark = '\uFEFF'

const textOf = (value: CellValue, locale: string) => {
  // Spreadsheet programs would run a payee's "=1+1" as a formula.
  if (typeof value === 'string') return /^[=+\-@\t\r]/.test(value) ? `'${value}` : value
  if (value instanceof Date) return writeDay(value, locale)
  const { amount, currencyCode } = value
  return currencyCode ? formatMoney(locale, amount, currencyCode) : amount.toFixed(2)
}

const quoted = (text: string) => (/[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text)

/** The grid as comma-separated text. */
export const csvOf = (grid: Grid, locale: string) => {
  const fieldsOf = ({ columns, value }: GridCell) => quoted(textOf(value, locale)) + ','.repeat(columns)
  return byteOrderMark + grid.map((row) => `${row.map(fieldsOf).join('').replace(/,+$/, '')}\r\n`).join('')
}
