import { Text } from '@react-pdf/renderer'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import type { PdfStyle } from './mergeStyles'
import { printable } from './printable'

/** Shown on every page, such as "Page 1 of 5". */
export const PageNumber = ({ style }: { readonly style?: PdfStyle }) => {
  const formatMessage = useFormatMessage()
  return (
    <Text
      fixed
      render={({ pageNumber, totalPages }) =>
        printable(formatMessage('Page_Of_Pages', { page: pageNumber, pages: totalPages }))
      }
      style={style}
    />
  )
}
