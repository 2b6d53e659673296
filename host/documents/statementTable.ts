export const sectionTitle = { fontSize: 12, fontWeight: 700, marginBottom: 6, marginTop: 22 } as const

/**
 * Styles cells with thin lines between the rows. Amounts, from the column `firstAmount` on, are aligned to the right.
 * `widths` are percentages.
 */
export const statementCell =
  (widths: readonly number[], firstAmount: number) => (row: number, column: number) =>
    ({
      borderBottomColor: row < 0 ? '#333333' : '#D4D4D4',
      borderBottomWidth: row < 0 ? 1 : 0.5,
      fontWeight: row < 0 ? 700 : 400,
      paddingRight: column === widths.length - 1 ? 0 : 6,
      paddingVertical: 4.5,
      textAlign: column < firstAmount ? 'left' : 'right',
      width: `${widths[column]}%`,
    }) as const

/** Leaves out the currency, because the table names it elsewhere. */
export const writeCents = (locale: string, cents: number) =>
  (cents / 100).toLocaleString(locale, { minimumFractionDigits: 2 })
