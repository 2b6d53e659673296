import { Document, type DocumentProps, Page, type PageProps } from '@react-pdf/renderer'
import type { ReactNode } from 'react'

export interface PdfDocumentProps extends Omit<DocumentProps, 'style'> {
  readonly children: ReactNode
  /**
   * More content, each part on a new sheet. Use this for long tables: for each sheet, the renderer lays out everything
   * that is left, and would need half a minute for 2000 rows.
   */
  readonly morePages?: readonly ReactNode[]
  readonly pageSize?: PageProps['size']
  readonly style?: PageProps['style']
}

export const PdfDocument = ({
  children,
  morePages = [],
  pageSize = 'A4',
  style,
  ...rest
}: PdfDocumentProps) => (
  <Document {...rest}>
    {[children, ...morePages].map((content, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a document is drawn once
      <Page key={index} size={pageSize} style={style} wrap>
        {content}
      </Page>
    ))}
  </Document>
)
