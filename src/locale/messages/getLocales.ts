import { languageOf } from '../../../contract/languages'
import type { EditionMetadata } from '../../../contract/pageConfig'
import { editionMessages } from './editionMessages'
import { textFormat, textsOf } from './loadTexts'

/**
 * All texts of an edition in the reader's language. For documents, whose language can differ from that of the screen.
 */
export const getLocales = async (
  metadata: Pick<EditionMetadata, 'appSettings' | 'hasOnlyCash'>,
  locale: string,
  countryCode?: string,
) => {
  const language = languageOf(locale)
  const [start, app, Format] = await Promise.all([
    textsOf('start', language),
    textsOf('app', language),
    textFormat(),
  ])
  return editionMessages(metadata, { locale, countryCode, Format, texts: { ...start, ...app } })
}
