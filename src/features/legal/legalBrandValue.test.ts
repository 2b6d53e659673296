/*
 * Checks the order of the fallbacks in legalBrandValue, with the language fixed at ES: the
 * language's own value, the general value, then the joined address lines or the key itself.
 */
import { expect, test } from 'vitest'
import { legalBrandValue } from './legalBrandValue'

const address = { ADDRESS_LINE_1: '12 Mesquite Lane', ADDRESS_LINE_2: 'San Antonio, TX 78207' }

// An EN value must not show up in a Spanish text. An empty string counts as a value, so it doesn't
// fall back to the key.
test.each([
  [{ APP_NAME: 'Tolvana', ES: { APP_NAME: 'Tolvana Aquí' } }, 'APP_NAME', 'Tolvana Aquí'],
  [{ APP_NAME: 'Tolvana', EN: { APP_NAME: 'Tolvana Here' } }, 'APP_NAME', 'Tolvana'],
  [{ SUPPORT_EMAIL_DEBIT: '' }, 'SUPPORT_EMAIL_DEBIT', ''],
  [{}, 'PHONE_NUMBER', 'PHONE_NUMBER'],
  [address, 'FULL_ADDRESS', '12 Mesquite Lane San Antonio, TX 78207'],
  [{ ADDRESS_LINE_1: '12 Mesquite Lane' }, 'FULL_ADDRESS', '12 Mesquite Lane'],
  [{}, 'FULL_ADDRESS', ''],
])('with the settings %j, a Spanish text shows %s as "%s"', (settings, key, expected) => {
  expect(legalBrandValue(settings, 'ES', key)).toBe(expected)
})
