import { expect, test } from 'vitest'
import { isOlderVersion } from './isOlderVersion'

test.each([
  ['6.0.73', '6.0.74', true],
  ['6.0.73', '6.0.73', false],
  ['6.0.73', '5.9.0', false],
  ['6.0.9', '6.0.10', true],
  ['6.1.0-beta.2', '6.1.0', true],
  ['6.1.0-beta.2', '6.1.0-beta.10', true],
  ['6.1.0', '6.1.0-beta.2', false],
  ['6.0.73', 'soon', false],
])('%s is older than %s: %s', (version, minimum, isOlder) =>
  expect(isOlderVersion(version, minimum)).toBe(isOlder),
)
