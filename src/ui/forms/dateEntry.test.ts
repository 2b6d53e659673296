import { expect, test } from 'vitest'
import { continueDate, readDate, writeDate } from './dateEntry'

const us = 'MM/DD/YYYY'
const mx = 'DD/MM/YYYY'
const ca = 'YYYY-MM-DD'

test.each([
  ['1/2/1985', us, '1985-01-02'],
  ['1/2/1985', mx, '1985-02-01'],
  ['1.2.1985', mx, '1985-02-01'],
  [' 31 3 1990 ', mx, '1990-03-31'],
  ['1990-03-31', us, '1990-03-31'],
  ['1990/3/31', mx, '1990-03-31'],
  ['31/03/1990', ca, '1990-03-31'],
  ['03311990', us, '1990-03-31'],
  ['19900331', us, '1990-03-31'],
  ['1/2/85', us, '1985-01-02'],
  ['1/2/26', us, '2026-01-02'],
  ['1/2/27', us, '1927-01-02'],
  ['2/29/2023', us, undefined],
  ['25/12/1990', us, '1990-12-25'],
  ['03/31/1990', mx, '1990-03-31'],
  ['25121990', us, '1990-12-25'],
  ['19121990', mx, '1990-12-19'],
  ['20101990', us, '1990-10-20'],
  ['03/31/1990', ca, '1990-03-31'],
  ['03/04/1990', ca, undefined],
  ['25/12/1219', us, undefined],
  ['13/13/1990', us, undefined],
  ['1/2/198', us, undefined],
  ['1/2', us, undefined],
  ['1/2/1985/3', us, undefined],
  ['tomorrow', us, undefined],
  ['', us, undefined],
])('"%s" in a field for %s means %s', (text, format, date) => expect(readDate(text, format, 2026)).toBe(date))

test.each([
  ['03311990', us, '03/31/1990'],
  ['1/2/1985', us, '1/2/1985'],
  ['1-2-1985', us, '1/2/1985'],
  ['1 2 85', us, '1/2/85'],
  ['01/02/1985', us, '01/02/1985'],
  ['4121985', us, '04/12/1985'],
  ['25/12/1990', us, '25/12/1990'],
  ['25121990', us, '25/12/1990'],
  ['03/31/1990', mx, '03/31/1990'],
  ['03311990', mx, '03/31/1990'],
  ['2/3/1990', mx, '2/3/1990'],
  ['2531990', mx, '25/03/1990'],
  ['19121990', mx, '19121990'],
  ['19900331', us, '19900331'],
  ['13/13/1990', us, '13/13/1990'],
  ['1990-03-31', us, '1990/03/31'],
  ['31.3.1990', mx, '31/03/1990'],
  ['19900331', ca, '1990-03-31'],
  ['/1//2/19855/', us, '1/2/1985'],
  ['ab', us, ''],
])('typing "%s" in a field for %s shows "%s"', (keys, format, shown) => {
  let text = ''
  for (const key of keys) text = continueDate(text + key, format)
  expect(text).toBe(shown)
})

test('a date is written in the given format', () => {
  expect([us, mx, ca].map((format) => writeDate('1990-03-31', format))).toEqual([
    '03/31/1990',
    '31/03/1990',
    '1990-03-31',
  ])
})
