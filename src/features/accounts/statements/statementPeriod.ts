import type { StatementFormat, StatementRequest } from '../../../../contract/StatementData'
import { calendarDayOf } from '../../../locale/formats/calendarDay'

/** Days in the user's time zone, such as "2026-12-31". */
interface Period {
  readonly fromDate: string
  readonly toDate: string
}

export interface StatementValues extends Period {
  readonly fileFormat: StatementFormat
}

/** The days for which there are statements: the last year. */
export const statementDays = (now = new Date()) => {
  const today = calendarDayOf(now)
  return { first: `${Number(today.slice(0, 4)) - 1}${today.slice(4)}`, today }
}

/** The whole month before this one. */
export const lastMonth = (now = new Date()): Period => {
  const [year, month] = [now.getFullYear(), now.getMonth()]
  return {
    fromDate: calendarDayOf(new Date(year, month - 1, 1)),
    toDate: calendarDayOf(new Date(year, month, 0)),
  }
}

/** Also false for a date that is only half typed. */
export const hasStatement = (day: string) => {
  const { first, today } = statementDays()
  return day >= first && day <= today
}

export const isPeriod = ({ fromDate, toDate }: Period) =>
  hasStatement(fromDate) && hasStatement(toDate) && fromDate <= toDate

/** Statements use days in UTC, where today may have another date. The request still includes everything up to now. */
export const statementRequestOf = (
  { fileFormat, fromDate, toDate }: StatementValues,
  now = new Date(),
): StatementRequest => {
  const todayInUtc = now.toISOString().slice(0, 10)
  const from = fromDate > todayInUtc ? todayInUtc : fromDate
  const to = toDate === calendarDayOf(now) && todayInUtc > toDate ? todayInUtc : toDate
  return { fileFormat, fromDate: `${from}T00:00:00.000Z`, toDate: `${to}T23:59:59.999Z` }
}

/** A date in full: "Thu Dec 31 2026 00:00:00 GMT-0500 (Eastern Standard Time)". */
const writtenOut = (day: string) => {
  const date = new Date(`${day}T00:00`)
  // Always in English, because phones remove accents from file names.
  const zone = date.toLocaleDateString('en-US', { timeZoneName: 'long' }).split(', ')[1]
  return `${date.toString().split(' (')[0]} (${zone})`
}

export const statementFileName = ({ fileFormat, fromDate, toDate }: StatementValues) =>
  `transactions-statement-${writtenOut(fromDate)}-${writtenOut(toDate)}.${fileFormat}`
