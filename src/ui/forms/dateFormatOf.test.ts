import { expect, test } from 'vitest'
import { dateFormatOf } from './dateFormatOf'

test.each([
  ['en-US', 'MM/DD/YYYY'],
  ['en-GB', 'DD/MM/YYYY'],
  ['es', 'DD/MM/YYYY'],
  ['fr-CA', 'YYYY-MM-DD'],
  ['tl-PH', 'MM/DD/YYYY'],
])('dates are typed in %s as %s', (locale, format) => expect(dateFormatOf(locale)).toBe(format))
