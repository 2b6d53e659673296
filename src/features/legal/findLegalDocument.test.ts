import { expect, test } from 'vitest'
import { findLegalDocument } from './findLegalDocument'
import { legalDocuments } from './legalDocuments'

const find = { appName: 'tolvana', countryCode: 'US', locale: 'en-US' } as const

test.each([
  { name: 'eConsent', countryCode: 'us', from: 'en-US' },
  // A country's own text comes before one in the reader's language.
  { name: 'userAgreement', countryCode: 'MX', from: 'es-MX' },
  { name: 'eConsent', locale: 'es-MX', from: 'es-US' },
  { name: 'cardholderAgreement', locale: 'fr-CA', from: 'en-US' },
  { name: 'userEnrollmentContract', locale: 'fr', from: 'es-US' },
  // These countries have no texts of their own. Users who read Spanish get Mexico's text if there is one. All others
  // get the text of the United States.
  { name: 'eConsent', countryCode: 'CA', locale: 'es-US', from: 'es-MX' },
  { name: 'cardholderAgreement', countryCode: 'CA', locale: 'es-US', from: 'es-US' },
  { name: 'licenses', countryCode: 'PH', locale: 'tl', from: 'en-US' },
  { name: 'licenses', countryCode: 'CA', locale: 'fr-CA', from: 'en-US' },
  // "es-MX" ends with this letter, but is no match.
  { name: 'licenses', countryCode: 'X', from: 'en-US' },
] as const)('$name for $countryCode in $locale is the text from $from', ({ from, name, ...wanted }) => {
  const text = legalDocuments[from]?.[name]?.text
  expect(text).toBeDefined()
  expect(findLegalDocument({ ...find, ...wanted, name })).toBe(text)
})

test('an edition uses its own text in the languages that have one', () => {
  const english = legalDocuments['en-US']
  const spanish = legalDocuments['es-US']
  const name = 'cardholderAgreement'
  expect(findLegalDocument({ ...find, appName: 'tarnel', name })).toBe(english?.[name]?.ownTexts?.tarnel)
  expect(findLegalDocument({ ...find, appName: 'orvel', locale: 'es', name })).toBe(spanish?.[name]?.text)
  expect(findLegalDocument({ ...find, appName: 'obrin', countryCode: 'PH', name: 'licenses' })).toBe(
    english?.licenses?.ownTexts?.obrin,
  )
})

test('only the United States has its own cardholder agreement, and there is none for VIP cards', () => {
  const isStrict = true
  expect(findLegalDocument({ ...find, isStrict, name: 'cardholderAgreement' })).not.toBeNull()
  expect(findLegalDocument({ ...find, isStrict, name: 'cardholderAgreement', countryCode: 'MX' })).toBeNull()
  expect(findLegalDocument({ ...find, name: 'vipCardholderAgreement' })).toBeNull()
})
