import { expect, test } from 'vitest'
import { isSameDay, isYesterday } from './calendarDay'

const at = (month: number, day: number, hour = 12) => new Date(2026, month - 1, day, hour)

test.each([
  ['within a month', at(4, 9, 23), at(4, 10, 0), true],
  ['across a month', at(3, 31), at(4, 1), true],
  ['across a year', new Date(2025, 11, 31), at(1, 1), true],
  ['on the day itself', at(4, 10, 0), at(4, 10, 23), false],
  ['two days before', at(4, 8), at(4, 10), false],
  ['the same day a month before', at(3, 9), at(4, 10), false],
])('yesterday %s', (_, date, today, expected) => expect(isYesterday(date, today)).toBe(expected))

test('a day ends at midnight', () => {
  expect(isSameDay(at(4, 10, 0), at(4, 10, 23))).toBe(true)
  expect(isSameDay(at(4, 10, 23), at(4, 11, 0))).toBe(false)
})
