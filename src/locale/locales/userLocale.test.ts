import { expect, test } from 'vitest'
import { LOCALES_SUPPORTED } from '../../../contract/localesSupported'
import type { PageConfig } from '../../../contract/pageConfig'
import { acceptLanguageFromLocales } from './acceptLanguageFromLocales'
import { LOCALE_NAMES } from './localeNames'
import { negotiateLocale } from './negotiateLocale'
import { resolveUserLocale, resolveUserLocales } from './userLocale'

test.each([
  { user: [], request: [], browser: [], locales: '', locale: 'en' },
  { user: ['es-MX'], request: [], browser: ['en-US'], locales: 'es-MX; q=1', locale: 'es-MX' },
  {
    user: [],
    request: ['fr-CA'],
    browser: ['en-US', 'fr-CA'],
    locales: 'fr-CA; q=1,en-US; q=0.98',
    locale: 'fr-CA',
  },
])(
  'user $user, request $request, browser $browser: $locale',
  ({ user, request, browser, locales, locale }) => {
    const page = {
      localesSupported: LOCALES_SUPPORTED,
      request: { locales: request },
      navigator: { locales: browser },
    } as unknown as PageConfig
    expect(resolveUserLocales({ localesPreferred: user }, page)).toBe(locales)
    expect(resolveUserLocale({ localesPreferred: user }, page)).toBe(locale)
  },
)

test.each([
  ['de-DE; q=1', 'en'],
  ['de-DE; q=1,fr; q=0.98', 'fr'],
  ['en; q=0.5,es-mx; q=0.9', 'es-MX'],
  ['es-419', 'es'],
  ['es_PR', 'es-PR'],
  ['fil-PH', 'tl'],
  [['tl', 'en'], 'tl'],
])('a user who prefers %s gets %s', (localesPreferred, locale) => {
  expect(negotiateLocale({ localesPreferred })).toBe(locale)
})

test('without a match the locale is "en", even if that is not supported', () => {
  expect(negotiateLocale({ localesPreferred: 'fr', localesSupported: ['es'] })).toBe('en')
})

test('an Accept-Language header has at most 50 locales', () => {
  const entries = acceptLanguageFromLocales({
    userLocales: Array.from({ length: 51 }, (_, index) => `x${index}`),
  }).split(',')
  expect(entries).toHaveLength(50)
  expect([entries[9], entries[49]]).toEqual(['x9; q=0.82', 'x49; q=0.02'])
})

test('each supported locale has a name', () => {
  expect(Object.keys(LOCALE_NAMES).sort()).toEqual([...LOCALES_SUPPORTED].sort())
})
