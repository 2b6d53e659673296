import { Document, type DocumentProps, Page, type PageProps } from '@react-pdf/renderer'
import type { ReactNode } from 'react'

export interface PdfDocumentProps extends Omit<DocumentProps, 'style'> {
  readonly children: ReactNode
  /**
   * What goes on afterwards, each on a new sheet. For each sheet the renderer lays out all that is left of a page: 2000
   * rows in one take half a minute.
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
