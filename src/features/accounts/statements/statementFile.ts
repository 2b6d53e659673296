/*
 * Lays the statement data out as a grid and writes it as CSV or as a workbook.
 */
import type { StatementData, StatementFormat } from '../../../../contract/StatementData'
import { csvOf } from './csvOf'
import { type FormatMessage, statementGrid } from './statementGrid'

/** The statement as a file for spreadsheet programs. */
export const statementFile = async (
  data: StatementData,
  fileFormat: Exclude<StatementFormat, 'pdf'>,
  formatMessage: FormatMessage,
  locale: string,
) => {
  const grid = statementGrid(data, formatMessage, locale)
  if (fileFormat === 'csv') return new Blob([csvOf(grid, locale)], { type: 'text/csv;charset=utf-8;' })
  // Loaded on demand, so a CSV statement doesn't load the workbook writer.
  const { xlsxOf } = await import('./xlsxOf')
  return xlsxOf(grid, locale, formatMessage('global.Statements'))
}
