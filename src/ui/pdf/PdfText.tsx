import { Text, type TextProps } from '@react-pdf/renderer'
import { mergeStyles } from './mergeStyles'
import { fontsFor, printable } from './printable'

/**
 * The renderer would hyphenate all languages like English. Here only long words are divided: after hyphens and
 * non-breaking spaces, or anywhere if a part is still too long.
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

/** Use this for every text in a document. It chooses the fonts, and replaces characters that no font has. */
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
