import type { MessageId } from '../../../contract/MessageId'
import type { MessageValues } from '../../locale/messages/Messages'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { mergeStyles, type PdfStyle } from './mergeStyles'
import { PdfText } from './PdfText'
import { SingleLine } from './SingleLine'

type Label =
  | { readonly id: MessageId; readonly values?: MessageValues<string | number | boolean> }
  | { readonly id?: undefined; readonly text: string }

export type LineProps = Label & {
  /** Pass an empty text to leave room for handwriting. */
  readonly value?: string | number
  readonly style?: PdfStyle
  readonly baseStyle?: PdfStyle
}

/** A label, and its value if there is one. Long texts continue on the next line. */
export const Line = ({ baseStyle = { fontSize: 8, margin: 5 }, style, value, ...label }: LineProps) => {
  const formatMessage = useFormatMessage()
  const text = label.id === undefined ? label.text : formatMessage(label.id, label.values)
  return (
    <SingleLine style={mergeStyles(baseStyle, style)}>
      {/* As wide as possible: the renderer measures a text without its last space, and would then break it. */}
      <PdfText style={{ flexGrow: 1 }}>{value === undefined ? text : `${text}:\u00a0${value}`}</PdfText>
    </SingleLine>
  )
}
