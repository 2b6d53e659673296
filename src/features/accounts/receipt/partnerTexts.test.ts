import { expect, test } from 'vitest'
import { readPartnerText } from './partnerTexts'

test.each([
  ['{"mtcn":"1234567890","charges":250}', '1234567890', '250'],
  ['{"mtcn":" 12 ","charges":null}', '12', ''],
  ['{"mtcn":{"toString":1},"charges":["250"]}', '', ''],
  ['{"__proto__":{"mtcn":"1"}}', '', ''],
  ['["mtcn"]', '', ''],
  ['"mtcn"', '', ''],
  ['7', '', ''],
  ['null', '', ''],
  ['{"mtcn":', '', ''],
  ['Paid at the counter', '', ''],
  ['', '', ''],
  [null, '', ''],
])('%s contains the number "%s" and the charges "%s"', (text, mtcn, charges) =>
  expect(readPartnerText(text, ['mtcn', 'charges'])).toEqual({ mtcn, charges }),
)

test('built-in properties of objects are not read as fields', () =>
  expect(readPartnerText('{}', ['constructor', 'toString'])).toEqual({ constructor: '', toString: '' }))
