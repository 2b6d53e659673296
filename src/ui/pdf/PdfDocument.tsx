import { Document, type DocumentProps, Page, type PageProps } from '@react-pdf/renderer'
import type { ReactNode } from 'react'

export interface PdfDocumentProps extends Omit<DocumentProps, 'style'> {
  readonly children: ReactNode
  readonly pageSize?: PageProps['size']
  readonly style?: PageProps['style']
}

export const PdfDocument = ({ children, pageSize = 'A4', style, ...rest }: PdfDocumentProps) => (
  <Document {...rest}>
    <Page size={pageSize} style={style} wrap>
      {children}
    </Page>
  </Document>
)
