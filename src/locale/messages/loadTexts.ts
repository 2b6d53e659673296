import { loadPatiently } from '../../app/services/loadPatiently'

export type Language = 'en' | 'es' | 'fr' | 'tl'

type Texts = Readonly<Record<string, string>>
type Loader = () => Promise<{ default: Texts }>

/** "start" is what the first page needs; "app" is all the rest. */
const loaders: Record<'start' | 'app', Record<Language, Loader>> = {
  start: {
    en: () => import('virtual:texts/start/en'),
    es: () => import('virtual:texts/start/es'),
    fr: () => import('virtual:texts/start/fr'),
    tl: () => import('virtual:texts/start/tl'),
  },
  app: {
    en: () => import('virtual:texts/app/en'),
    es: () => import('virtual:texts/app/es'),
    fr: () => import('virtual:texts/app/fr'),
    tl: () => import('virtual:texts/app/tl'),
  },
}

export const languageOf = (locale: string): Language => {
  const language = locale.slice(0, 2)
  return language === 'es' || language === 'fr' || language === 'tl' ? language : 'en'
}

const loading = new Map<string, Promise<Texts>>()

/** The texts of one part in one language, loaded once. */
export const textsOf = (part: keyof typeof loaders, language: Language) => {
  const key = `${part}/${language}`
  const known = loading.get(key) ?? loadPatiently(loaders[part][language]).then((module) => module.default)
  loading.set(key, known)
  return known
}
