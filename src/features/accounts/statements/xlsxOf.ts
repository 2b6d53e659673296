import writeExcelFile, { type CellObject } from 'write-excel-file/universal'
import { moneyFormat } from '../../../locale/formats/formatMoney'
import { dateFormatOf } from '../../../ui/forms/dateFormatOf'
import type { Grid, GridCell } from './statementGrid'

/** In characters. All columns together fit on a printed page. */
const columnWidths = [13, 13, 5, 5, 9, 9, 9, 9, 9, 9, 9, 9]

/** The locale's money format for spreadsheets, in which the amount is still a number. */
const numberFormatOf = (locale: string, currency: string) => {
  const format = moneyFormat(locale, currency)
  const patternOf = (amount: number) =>
    format
      .formatToParts(amount)
      .map(({ type, value }) => {
        if (type === 'integer') return '#,##0'
        if (type === 'decimal') return '.'
        return type === 'fraction' ? value.replace(/./g, '0') : `"${value}"`
      })
      .join('')
  return `${patternOf(1)};${patternOf(-1)}`
}

const contentOf = ({ value }: GridCell, locale: string): CellObject => {
  // Stored as text, so that a payee's "=1+1" doesn't become a formula.
  if (typeof value === 'string') return { value, type: String, format: '@' }
  if (value instanceof Date) {
    const day = new Date(value.toISOString().slice(0, 10))
    return { value: day, type: Date, format: dateFormatOf(locale).toLowerCase(), align: 'left' }
  }
  const { amount, currencyCode } = value
  return { value: amount, type: Number, format: currencyCode ? numberFormatOf(locale, currencyCode) : '0.00' }
}

/** The grid as a workbook with one sheet. */
export const xlsxOf = (grid: Grid, locale: string, sheet: string) => {
  const rows = grid.map((row) =>
    row.flatMap((cell) => [
      {
        ...contentOf(cell, locale),
        columnSpan: cell.columns,
        ...(cell.rows && { rowSpan: cell.rows, wrap: true, alignVertical: 'top' as const }),
        ...(cell.isRight && { align: 'right' as const }),
        ...(cell.isHeading && { fontWeight: 'bold' as const }),
      },
      ...Array.from({ length: cell.columns - 1 }, () => null),
    ]),
  )
  const columns = columnWidths.map((width) => ({ width }))
  return writeExcelFile(
    rows,
    { columns, orientation: 'landscape', sheet },
    { fontFamily: 'Calibri', fontSize: 11 },
  ).toBlob()
}
