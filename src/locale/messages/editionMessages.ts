import type { EditionMetadata } from '../../../contract/pageConfig'
import { cashWordingIdOverrides } from '../../../editions/idOverrides'
import { formattingLocaleOf } from '../formats/formattingLocaleOf'
import { Messages } from './Messages'

type Options = Omit<
  ConstructorParameters<typeof Messages>[0],
  'appSettings' | 'formattingLocale' | 'idOverrides'
> & {
  /** The user's country. It decides how amounts and dates are written if the locale has no region. */
  readonly countryCode?: string
}

/** The texts of a locale, in the edition's own wording. */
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
