import { expect, test } from 'vitest'
import { findLegalDocument } from './findLegalDocument'
import { legalDocuments } from './legalDocuments'

/** Which language's index serves a name, as the address's country and the reader's locale have it. */
test.each([
  ['eConsent', 'us', 'en-US', 'en-US'],
  ['eConsent', 'PH', 'tl', 'en-US'],
] as const)('%s for %s, read in %s, comes from %s', (name, countryCode, locale, expected) => {
  const found = findLegalDocument({ name, appId: 1, countryCode, locale })
  expect(found).not.toBeNull()
  expect(found).toBe(legalDocuments[expected]?.[name]?.text)
})
