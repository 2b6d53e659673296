import type { EditionMetadata } from '../../../contract/pageConfig'
import { cashWordingIdOverrides } from '../../../editions/idOverrides'
import { formattingLocaleOf } from '../formats/formattingLocaleOf'
import { Messages } from './Messages'

type Options = Omit<
  ConstructorParameters<typeof Messages>[0],
  'appSettings' | 'formattingLocale' | 'idOverrides'
> & {
  /** The reader's country: it tells how amounts and dates look in a locale without a region. */
  readonly countryCode?: string
}

/** The texts of a locale as an edition words them. */
export const editionMessages = (
  { appSettings, hasOnlyCash }: Pick<EditionMetadata, 'appSettings' | 'hasOnlyCash'>,
  { countryCode, ...options }: Options,
) =>
  new Messages({
    ...options,
    appSettings,
    formattingLocale: formattingLocaleOf(options.locale, countryCode),
    idOverrides: hasOnlyCash ? cashWordingIdOverrides : undefined,
  })
