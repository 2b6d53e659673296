import { formatMoney } from '../../../locale/formats/formatMoney'
import { type CellValue, type Grid, type GridCell, writeDay } from './statementGrid'

/** Tells spreadsheet programs that the text is UTF-8. Otherwise they show wrong accents. */
const byteOrderMark = '\uFEFF'

/**
 * The places where a spreadsheet program may see the start of a formula. Some programs split lines at other characters
 * than commas, and then ignore quotes within a line.
 */
const formulaStart = /(^|[;|\t\r\n])"*(?=[=+\-@])/g

const textOf = (value: CellValue, locale: string) => {
  // The name of a payee may be "=1+1".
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
