/*
 * Checks the masking of US numbers from empty to complete, and of Philippine numbers, where an odd
 * length hides the smaller half.
 */
import { expect, test } from 'vitest'
import { maskIdentityNumber } from './maskIdentityNumber'

test.each([
  ['', 'US', ''],
  ['123', 'US', 'XXX-'],
  ['1234', 'US', 'XXX-X'],
  ['123456789', 'US', 'XXX-XX-6789'],
  ['123456789', 'PH', 'XXXX56789'],
  ['1234567', 'PH', 'XXX4567'],
])('the identity number "%s" of a user in %s is shown as "%s"', (number, countryCode, shown) => {
  expect(maskIdentityNumber(number, countryCode)).toBe(shown)
})
