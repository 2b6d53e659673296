import type { IntlMessageFormat } from 'intl-messageformat'
import type { Language } from '../../../contract/languages'
import { importWithRetry } from '../../core/services/importWithRetry'

type Texts = Readonly<Record<string, string>>
type Loader = () => Promise<{ default: Texts }>

/** "start" has the texts that the first page needs, "app" has all others. */
const loaders: Record<'start' | 'app', Record<Language, Loader>> = {
  start: {
    en: () => import('virtual:texts/start/en'),
    es: () => import('virtual:texts/start/es'),
    fr: () => import('virtual:texts/start/fr'),
    'fr-CA': () => import('virtual:texts/start/fr-CA'),
    tl: () => import('virtual:texts/start/tl'),
  },
  app: {
    en: () => import('virtual:texts/app/en'),
    es: () => import('virtual:texts/app/es'),
    fr: () => import('virtual:texts/app/fr'),
    'fr-CA': () => import('virtual:texts/app/fr-CA'),
    tl: () => import('virtual:texts/app/tl'),
  },
}

let loadingFormat: Promise<typeof IntlMessageFormat> | undefined

/** Loads the formatter for texts with plurals and choices, only once. */
export const textFormat = () => {
  loadingFormat ??= importWithRetry(() => import('intl-messageformat')).then(
    (module) => module.IntlMessageFormat,
  )
  return loadingFormat
}

const loading = new Map<string, Promise<Texts>>()

/** Loads the texts of one part in one language, only once. */
export const textsOf = (part: keyof typeof loaders, language: Language) => {
  const key = `${part}/${language}`
  const known = loading.get(key) ?? importWithRetry(loaders[part][language]).then((module) => module.default)
  loading.set(key, known)
  return known
}
