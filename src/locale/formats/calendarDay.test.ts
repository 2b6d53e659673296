import { expect, test } from 'vitest'
import { isSameDay, isYesterday } from './calendarDay'

const at = (month: number, day: number, hour = 12) => new Date(2026, month - 1, day, hour)

test.each([
  ['the day before is yesterday', at(4, 9, 23), at(4, 10, 0), true],
  ['the last day of the month before is yesterday', at(3, 31), at(4, 1), true],
  ['the last day of the year before is yesterday', new Date(2025, 11, 31), at(1, 1), true],
  ['the same day is not yesterday', at(4, 10, 0), at(4, 10, 23), false],
  ['two days before is not yesterday', at(4, 8), at(4, 10), false],
  ["yesterday's date in the month before is not yesterday", at(3, 9), at(4, 10), false],
])('%s', (_, date, today, expected) => expect(isYesterday(date, today)).toBe(expected))

test('a day ends at midnight', () => {
  expect(isSameDay(at(4, 10, 0), at(4, 10, 23))).toBe(true)
  expect(isSameDay(at(4, 10, 23), at(4, 11, 0))).toBe(false)
})
