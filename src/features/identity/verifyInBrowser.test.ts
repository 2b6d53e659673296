/*
 * Checks which URLs isSafe accepts for an identity check.
 */
import { expect, test } from 'vitest'
import { isSafe } from './verifyInBrowser'

test.each([
  ['https://photos.example/identity/1', true],
  ['http://photos.localhost:4100/identity/1', true],
  ['http://photos.example/identity/1', false],
  ['http://localhost:80@photos.example/identity/1', false],
  ['http://localhost.photos.example/identity/1', false],
  ['javascript:alert("https://photos.example")', false],
  ['data:text/html,https://photos.example', false],
  ['/identity/1', false],
])('an identity check at %s opens: %s', (url, opens) => expect(isSafe(url)).toBe(opens))
