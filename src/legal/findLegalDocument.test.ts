/*
 * Checks which text findLegalDocument picks for an edition, a country, a locale and a name. The
 * expected text is looked up in legalDocuments, so a case only states from which locale it should
 * come. Separate tests cover texts that belong to one edition and requests that end in null.
 */
import { expect, test } from 'vitest'
import { APP_ID_OBRIN, APP_ID_ORVEL, APP_ID_TARNEL, APP_ID_TOLVANA } from '../locale/editions/appIds'
import { findLegalDocument } from './findLegalDocument'
import { legalDocuments } from './legalDocuments'

/**
 * The request that the cases start from; a case names only what differs.
 */
const find = { appId: APP_ID_TOLVANA, countryCode: 'US', locale: 'en-US' }

test.each([
  { name: 'eConsent', countryCode: 'us', from: 'en-US' },
  // A country's own text comes before one in the reader's language.
  { name: 'userAgreement', countryCode: 'MX', from: 'es-MX' },
  { name: 'eConsent', locale: 'es-MX', from: 'es-US' },
  { name: 'cardholderAgreement', locale: 'fr-CA', from: 'en-US' },
  { name: 'userEnrollmentContract', locale: 'fr', from: 'es-US' },
  // Countries without texts of their own: Mexico's for whoever reads Spanish, else those of the United States.
  { name: 'eConsent', countryCode: 'CA', locale: 'es-US', from: 'es-MX' },
  { name: 'cardholderAgreement', countryCode: 'CA', locale: 'es-US', from: 'es-US' },
  { name: 'licenses', countryCode: 'PH', locale: 'tl', from: 'en-US' },
  { name: 'licenses', countryCode: 'CA', locale: 'fr-CA', from: 'en-US' },
  // "es-MX" ends in it.
  { name: 'licenses', countryCode: 'X', from: 'en-US' },
] as const)('$name for $countryCode, read in $locale, is that of $from', ({ from, name, ...wanted }) => {
  const text = legalDocuments[from]?.[name]?.text
  // Makes sure that the case points to an existing text before the results are compared.
  expect(text).toBeDefined()
  // Later properties win, so the case's country and locale replace the defaults, while the edition
  // stays the same.
  expect(findLegalDocument({ ...find, ...wanted, name })).toBe(text)
})

test('editions have texts of their own, in the languages in which they were written', () => {
  const english = legalDocuments['en-US']
  const spanish = legalDocuments['es-US']
  const name = 'cardholderAgreement'
  expect(findLegalDocument({ ...find, appId: APP_ID_TARNEL, name })).toBe(english?.[name]?.ownTexts?.[4])
  // In Spanish this edition is expected to get the common es-US text and none of the ownTexts.
  expect(findLegalDocument({ ...find, appId: APP_ID_ORVEL, locale: 'es', name })).toBe(spanish?.[name]?.text)
  expect(findLegalDocument({ ...find, appId: APP_ID_OBRIN, countryCode: 'PH', name: 'licenses' })).toBe(
    english?.licenses?.ownTexts?.[2],
  )
})

test('no country but the United States has a card to agree on, and nobody has a VIP card', () => {
  const isStrict = true
  expect(findLegalDocument({ ...find, isStrict, name: 'cardholderAgreement' })).not.toBeNull()
  // Strictness matters here: without it, the table above expects a cardholder agreement even for
  // Canada.
  expect(findLegalDocument({ ...find, isStrict, name: 'cardholderAgreement', countryCode: 'MX' })).toBeNull()
  expect(findLegalDocument({ ...find, name: 'vipCardholderAgreement' })).toBeNull()
})
