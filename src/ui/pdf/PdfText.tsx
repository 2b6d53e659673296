import { Text, type TextProps } from '@react-pdf/renderer'
import { mergeStyles } from './mergeStyles'
import { fontsFor, printable } from './printable'

/**
 * The renderer would part words as English does, whatever the language. Only what is too long for a line is parted: after
 * the space that holds a value to its label and after hyphens, else anywhere.
 */
const wholeWords: TextProps['hyphenationCallback'] = (word) =>
  word.length > 30
    ? word
        .split(/(?<=[\u00a0-])/)
        .flatMap((part) => (part.length > 30 ? Array.from(part) : [part]))
        .map((string) => ({ string, hyphen: null }))
    : [word]

interface Props extends Omit<TextProps, 'render'> {
  readonly children: string | number
}

/** Any text of a document goes through here. */
export const PdfText = ({ children, style, ...rest }: Props) => {
  const text = printable(String(children))
  return (
    <Text
      hyphenationCallback={wholeWords}
      style={mergeStyles({ fontFamily: fontsFor(text) }, style)}
      {...rest}
    >
      {text}
    </Text>
  )
}
