import { expect, test } from 'vitest'
import { localesPreferredSchema } from './localesPreferredSchema'

const distinct = (count: number) => Array.from({ length: count }, (_, index) => `en-${index}`)

test.each([
  { name: 'a single locale', value: 'es-MX', passes: true },
  { name: 'a ranked locale', value: ['en-US; q=1'], passes: true },
  { name: 'fifty locales', value: distinct(50), passes: true },
  { name: 'fifty-one locales', value: distinct(51), passes: false },
  { name: 'a locale twice', value: ['en', 'en'], passes: false },
  { name: 'capitals', value: 'EN', passes: false },
  { name: 'an empty text', value: '', passes: false },
])('$name is accepted: $passes', ({ value, passes }) => {
  expect(localesPreferredSchema.validate(value).error === undefined).toBe(passes)
})
