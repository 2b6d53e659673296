import arimo from '@fontsource/arimo/unicode.json' with { type: 'json' }
import plexArabic from '@fontsource/ibm-plex-sans-arabic/unicode.json' with { type: 'json' }
import notoChinese from '@fontsource/noto-sans-sc/unicode.json' with { type: 'json' }
import { Font } from '@react-pdf/renderer'

/**
 * For letters that Helvetica lacks. Each font is divided into files, and a document loads only those that it needs.
 * Some files claim letters that they don't have, so `letters` limits them.
 */
const fonts = [
  // As wide as Helvetica, and similar to it.
  {
    name: 'arimo',
    pieces: arimo,
    letters: /[\p{Script=Latin}\p{Script=Greek}\p{Script=Cyrillic}\p{Script=Hebrew}]/u,
  },
  // This font has letters with their dots. The renderer misplaces separate dots, as in Noto's Arabic font.
  {
    name: 'ibm-plex-sans-arabic',
    pieces: { arabic: plexArabic.arabic },
    letters: /(?!\p{M})\p{Script_Extensions=Arabic}/u,
  },
  {
    name: 'noto-sans-sc',
    pieces: notoChinese,
    letters:
      /[\p{Script_Extensions=Han}\p{Script_Extensions=Hiragana}\p{Script_Extensions=Katakana}\uff00-\uff65]/u,
  },
]

// The build finds the files by these URLs.
const regular = (font: string, piece: string) =>
  new URL(`../../../node_modules/@fontsource/${font}/files/${font}-${piece}-400-normal.woff`, import.meta.url)
const boldArimo = (piece: string) =>
  new URL(`../../../node_modules/@fontsource/arimo/files/arimo-${piece}-700-normal.woff`, import.meta.url)

/** Node opens files by path, and not by URL. */
const sourceOf = ({ href, pathname, protocol }: URL) =>
  protocol === 'file:' ? decodeURIComponent(pathname) : href

const pieces = fonts.flatMap(({ letters, name, pieces }) =>
  Object.entries(pieces).map(([key, ranges]) => {
    // "[21]" is a piece without a name.
    const piece = key.replace(/[[\]]/g, '')
    const family = `${name} ${piece}`
    Font.register({ family, src: sourceOf(regular(name, piece)) })
    if (name === 'arimo') Font.register({ family, src: sourceOf(boldArimo(piece)), fontWeight: 700 })
    return { family, letters, ranges }
  }),
)

/** Searches ranges such as "U+0460-052F,U+20B4". */
const isWithin = (ranges: string, code: number) =>
  ranges.split(',').some((range) => {
    const [from = 0, to = from] = range
      .slice(2)
      .split('-')
      .map((hex) => Number.parseInt(hex, 16))
    return from <= code && code <= to
  })

const known = new Map<string, string | undefined>()

/** Returns the font that has a letter, if there is one. */
export const fontOf = (letter: string) => {
  if (!known.has(letter)) {
    const piece = pieces.find(
      ({ letters, ranges }) => letters.test(letter) && isWithin(ranges, letter.codePointAt(0) ?? 0),
    )
    known.set(letter, piece?.family)
  }
  return known.get(letter)
}
