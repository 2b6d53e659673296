import { View } from '@react-pdf/renderer'
import type { ReactNode } from 'react'
import type { PdfStyle } from './mergeStyles'
import { PdfText } from './PdfText'

/** Rows count from 0. The headings are row -1. */
type CellStyle = (row: number, column: number, rowCount: number, columnCount: number) => PdfStyle

interface Props {
  readonly headings?: readonly ReactNode[]
  readonly data?: readonly (readonly ReactNode[])[]
  readonly cellStyleFor?: CellStyle
}

/** A grid of thin lines. */
export const ruledCell: CellStyle = (row, column) => ({
  borderStyle: 'solid',
  borderBottomWidth: 1,
  borderLeftWidth: column === 0 ? 1 : 0,
  borderRightWidth: 1,
  borderTopWidth: row <= 0 ? 1 : 0,
  width: '100%',
})

const Cell = ({ content, style }: { readonly content: ReactNode; readonly style: PdfStyle }) =>
  typeof content === 'string' ? (
    <PdfText style={style}>{content}</PdfText>
  ) : (
    <View style={style}>{content}</View>
  )

/** Each page repeats the headings, and no row is divided between two pages. */
export const Table = ({ cellStyleFor = ruledCell, data = [], headings }: Props) => {
  const cellsOf = (cells: readonly ReactNode[], row: number, columnCount: number) =>
    cells.map((content, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a document is drawn once
      <Cell key={column} content={content} style={cellStyleFor(row, column, data.length, columnCount)} />
    ))
  return (
    <>
      {/* Keeps the headings together with the first row: they never end a page. */}
      <View minPresenceAhead={60} />
      <View>
        {headings && (
          <View fixed wrap={false} style={{ flexDirection: 'row' }}>
            {cellsOf(headings, -1, headings.length)}
          </View>
        )}
        {data.map((cells, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a document is drawn once
          <View key={row} wrap={false} style={{ flexDirection: 'row' }}>
            {cellsOf(cells, row, data[0]?.length ?? 0)}
          </View>
        ))}
      </View>
    </>
  )
}
