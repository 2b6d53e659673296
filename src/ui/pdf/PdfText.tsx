import { Text, type TextProps } from '@react-pdf/renderer'
import { printable } from './printable'

/** The renderer would part words as English does, whatever the language. Only what is too long for a line is parted. */
const wholeWords: TextProps['hyphenationCallback'] = (word) =>
  word.length > 30 ? Array.from(word, (string) => ({ string, hyphen: null })) : [word]

interface Props extends Omit<TextProps, 'render'> {
  readonly children: string | number
}

/** Any text of a document goes through here. */
export const PdfText = ({ children, ...rest }: Props) => (
  <Text hyphenationCallback={wholeWords} {...rest}>
    {printable(String(children))}
  </Text>
)
