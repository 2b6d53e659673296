import type { MessageValues } from '../../locale/messages/Messages'
import { mergeStyles, type PdfStyle } from './mergeStyles'
import { PdfText } from './PdfText'
import { SingleLine } from './SingleLine'
import { TextIntl } from './TextIntl'

type Label =
  | { readonly id: string; readonly values?: MessageValues<string | number | boolean> }
  | { readonly id?: undefined; readonly text: string }

export type LineProps = Label & {
  /** An empty one leaves room for handwriting. */
  readonly value?: string | number
  readonly style?: PdfStyle
  readonly baseStyle?: PdfStyle
}

/** A label, and its value where there is one. */
export const Line = ({ baseStyle = { fontSize: 8, margin: 5 }, style, value, ...label }: LineProps) => (
  <SingleLine style={mergeStyles(baseStyle, style)}>
    {label.id === undefined ? (
      <PdfText>{label.text}</PdfText>
    ) : (
      <TextIntl id={label.id} values={label.values} />
    )}
    {value !== undefined && <PdfText>{`:\u00a0${value}`}</PdfText>}
  </SingleLine>
)
