/*
 * Turns statement data into the bytes of a PDF in the reader's language. `messagesFor` chooses the
 * language and gathers the texts, and `statementPdf` draws `StatementDocument` with them.
 */
import { renderToBuffer } from '@react-pdf/renderer'
import { IntlMessageFormat } from 'intl-messageformat'
import { languageOf } from '../../contract/languages.ts'
import type { EditionMetadata } from '../../contract/pageConfig.ts'
import type { StatementData } from '../../contract/StatementData.ts'
import { readCatalogue } from '../../scripts/messageTexts.ts'
import { textIn } from '../../scripts/textIn.ts'
import { negotiateLocale } from '../../src/locale/locales/negotiateLocale.ts'
import { editionMessages } from '../../src/locale/messages/editionMessages.ts'
import { StatementDocument } from './StatementDocument.tsx'

/**
 * Read once, when the module loads. If both catalogues have the same ID, the row from `app` wins.
 */
const catalogue = Object.entries({ ...readCatalogue('start'), ...readCatalogue('app') })

type Input = readonly [
  data: StatementData,
  metadata: EditionMetadata,
  localesPreferred?: string | readonly string[],
]

/** The texts in the language that the reader prefers most. */
export const messagesFor = (...[data, metadata, localesPreferred]: Input) => {
  // The preferences of the reader decide the language, while the country comes from the user's
  // address.
  const locale = negotiateLocale({ localesPreferred })
  const language = languageOf(locale)
  return editionMessages(metadata, {
    locale,
    countryCode: data.user.addressCountryCode,
    texts: Object.fromEntries(catalogue.map(([id, row]) => [id, textIn(row, language)])),
    Format: IntlMessageFormat,
  })
}

/**
 * The drawing occupies the thread that calls this, so `drawStatement` runs it in a worker.
 */
export const statementPdf = (...input: Input) => {
  const [data, metadata] = input
  return renderToBuffer(
    <StatementDocument data={data} messages={messagesFor(...input)} metadata={metadata} />,
  )
}
