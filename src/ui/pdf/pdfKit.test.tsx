import { Font, renderToBuffer } from '@react-pdf/renderer'
import { expect, test } from 'vitest'
import { editionNamed } from '../../../editions/editions'
import { getLocales } from '../../locale/messages/getLocales'
import { Heading } from './Heading'
import { Line } from './Line'
import { Logo } from './Logo'
import { mergeStyles } from './mergeStyles'
import { PdfDocumentIntl } from './PdfDocumentIntl'
import { fontsFor, printable } from './printable'
import { sizeOf } from './svgFrom'
import { ruledCell, Table } from './Table'
import { textOfPdf } from './textOfPdf'
import { WrappedLine } from './WrappedLine'

const { metadata } = editionNamed('casevault')

test('styles are merged into one list in the same order, without undefined ones', () => {
  const [a, b, c, d] = [{ margin: 1 }, { margin: 2 }, { margin: 3 }, { margin: 4 }]
  expect(mergeStyles(a, [b, c], undefined, d)).toEqual([a, b, c, d])
})

test.each([
  { given: {}, size: { width: 200, height: 50 } },
  { given: { width: 100 }, size: { width: 100, height: 25 } },
  { given: { height: 100 }, size: { width: 400, height: 100 } },
])('a picture of 200 x 50 keeps its proportions if the style is $given', ({ given, size }) => {
  expect(sizeOf({ width: 200, height: 50 }, given)).toEqual(size)
})

test('only the headings and the first row of a table have a line above them', () => {
  const rules = [-1, 0, 1, 2].map((row) => ruledCell(row, 0, 3, 1))
  expect(rules).toMatchObject([1, 1, 0, 0].map((borderTopWidth) => ({ borderTopWidth })))
})

test.each([
  ['José Muñoz, 12 € – «œuvre»', 'José Muñoz, 12 € – «œuvre»'],
  ['1\u202f234,50 USD', '1\u00a0234,50 USD'],
  ['₱500 para kay Nanay 🎉', 'PHP\u00a0500 para kay Nanay '],
  ['Nguye\u0302\u0303n Đức, Łukasz Őry', 'Nguyễn Đức, Łukasz Őry'],
  ['Юрий Їжак, Ελένη, 林伟 龔嫻', 'Юрий Їжак, Ελένη, 林伟 龔嫻'],
  ['ชัย Lin', '?? Lin'],
])('%s is printed as %s', (text, printed) => {
  expect(printable(text)).toBe(printed)
})

test.each([
  'Łukasz Żółć-Wiśniewski, Őry, Nguyễn Đức Ưởng Hằng',
  'Γιώργος Παπαδόπουλος, Юрий Їжак',
  '林伟 龔嫻 鄒瀅 たなか サトウ',
  'محمد علي الخطيب گلچین پژمان',
])('the fonts for "%s" have all its letters', async (text) => {
  const fonts = await Promise.all(
    fontsFor(text).map(async (fontFamily) => {
      await Font.load({ fontFamily })
      return Font.getFont({ fontFamily })?.data
    }),
  )
  const missing = Array.from(text).filter(
    (letter) => !fonts.some((font) => font?.hasGlyphForCodePoint(letter.codePointAt(0) ?? 0)),
  )
  expect(missing).toEqual([])
})

test('each Arabic letter is one glyph, because the renderer misplaces separate dots', async () => {
  const [, fontFamily = ''] = fontsFor('الخطيب')
  await Font.load({ fontFamily })
  expect(Font.getFont({ fontFamily })?.data?.layout('الخطيب').glyphs).toHaveLength(6)
})

test("a document is in the reader's language and leaves space for missing values", async () => {
  const file = await renderToBuffer(
    <PdfDocumentIntl messages={await getLocales(metadata, 'es-MX')} titleID="global.Account_Statement">
      <Logo appId={metadata.appId} width={100} />
      <Heading id="global.Description" />
      <Line id="global.Amount" value="" />
      <WrappedLine id="global.Date" lines={['hoy', ['Calle del Faro', 'Monterrey']]} />
      <Table headings={['A', 'B']} data={[['1', <Line key="2" text="2" value={0} />]]} />
    </PdfDocumentIntl>,
  )
  expect(textOfPdf(file).split('\n')).toEqual([
    'Descripción',
    'Monto:\u00a0',
    'Fecha:\u00a0',
    'hoy',
    'Calle del Faro, Monterrey',
    'A',
    'B',
    '1',
    '2:\u00a00',
  ])
})
