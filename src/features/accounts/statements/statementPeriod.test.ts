/*
 * Checks how days in the user's time zone become UTC periods, file names and the previous month.
 * The current time is passed in and the time zone is stubbed, so results don't depend on the
 * machine.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { lastMonth, statementFileName, statementRequestOf } from './statementPeriod'

afterEach(() => vi.unstubAllEnvs())

/**
 * In Chicago it is still 20:30 on December 24, so a period that ends today must reach into
 * December 25 in UTC. In Manila the local day is ahead, and the start moves back instead.
 */
const night = '2026-12-25T02:30:00Z'
const today = { fromDate: '2026-12-24', toDate: '2026-12-24' }
test.each([
  ['America/Chicago', night, today, '2026-12-24', '2026-12-25'],
  ['America/Chicago', night, { ...today, fromDate: '2026-12-01' }, '2026-12-01', '2026-12-25'],
  ['America/Chicago', night, { fromDate: '2026-11-01', toDate: '2026-11-30' }, '2026-11-01', '2026-11-30'],
  [
    'Asia/Manila',
    '2026-12-24T22:30:00Z',
    { fromDate: '2026-12-25', toDate: '2026-12-25' },
    '2026-12-24',
    '2026-12-25',
  ],
  ['UTC', night, { fromDate: '2026-12-25', toDate: '2026-12-25' }, '2026-12-25', '2026-12-25'],
])('in %s at %s, a statement for %j covers the UTC days %s to %s', (zone, now, period, from, to) => {
  vi.stubEnv('TZ', zone)
  expect(statementRequestOf({ fileFormat: 'csv', ...period }, new Date(now))).toEqual({
    fileFormat: 'csv',
    fromDate: `${from}T00:00:00.000Z`,
    toDate: `${to}T23:59:59.999Z`,
  })
})

test('the file name has both dates in full', () => {
  vi.stubEnv('TZ', 'America/New_York')
  expect(statementFileName({ fileFormat: 'xlsx', fromDate: '2026-07-01', toDate: '2026-12-31' })).toBe(
    'transactions-statement-Wed Jul 01 2026 00:00:00 GMT-0400 (Eastern Daylight Time)' +
      '-Thu Dec 31 2026 00:00:00 GMT-0500 (Eastern Standard Time).xlsx',
  )
})

// The days 31 and 1 catch mistakes at the edges of months and years.
test.each([
  ['2026-03-31T12:00', '2026-02-01', '2026-02-28'],
  ['2027-01-01T00:00', '2026-12-01', '2026-12-31'],
])('on %s last month goes from %s to %s', (now, fromDate, toDate) => {
  expect(lastMonth(new Date(now))).toEqual({ fromDate, toDate })
})
