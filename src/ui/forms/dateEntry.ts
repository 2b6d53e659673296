import { earliestYear } from '../../../contract/terms'

/** The order of year, month and day in a format: "MDY" in the United States. */
const orderOf = (format: string) => format.replace(/\W/g, '').replace(/(.)\1+/g, '$1')

/** Divides digits without separators, such as "03311990", into the parts of a date. */
const cut = (digits: string, order: string) => {
  const [first, second] = order === 'YMD' ? [4, 6] : [2, 4]
  return [digits.slice(0, first), digits.slice(first, second), digits.slice(second)]
}

const isReal = (year: number, month: number, day: number) => {
  const date = new Date(Date.UTC(year, month - 1, day))
  return year >= earliestYear && date.getUTCMonth() === month - 1 && date.getUTCDate() === day
}

const readIn = (order: string, text: string, lastYear: number) => {
  const numbers = /^\d{8}$/.test(text) ? cut(text, order) : text.split(/[\s./-]+/)
  const [year = '', month = '', day = ''] = ['Y', 'M', 'D'].map((part) => numbers[order.indexOf(part)])
  if (numbers.length !== 3 || !/^(\d\d|\d{4}) \d\d? \d\d?$/.test(`${year} ${month} ${day}`)) return undefined
  const fullYear = year.length === 4 ? Number(year) : lastYear - ((lastYear - Number(year)) % 100)
  if (!isReal(fullYear, Number(month), Number(day))) return undefined
  return [fullYear, month.padStart(2, '0'), day.padStart(2, '0')].join('-')
}

/**
 * Reads a date and returns it as "1990-03-31", or undefined if the text isn't one. The text follows `format`, such as
 * "MM/DD/YYYY". It may have another order if it is a date in only that one. A year of two digits is the latest such
 * year that isn't after `lastYear`.
 */
export const readDate = (text: string, format: string, lastYear: number): string | undefined => {
  const read = (order: string) => readIn(order, text.trim(), lastYear)
  const [only, ...others] = new Set(['DMY', 'MDY', 'YMD'].map(read).filter((date) => date !== undefined))
  return read(orderOf(format)) ?? (others.length === 0 ? only : undefined)
}

/** Writes a date such as "1990-03-31" in the `format`. */
export const writeDate = (date: string, format: string) => {
  const [year = '', month = '', day = ''] = date.split('-')
  return format.replace('YYYY', year).replace('MM', month).replace('DD', day)
}

/**
 * Completes a day or month as soon as no other digit can follow, and adds the separator. So users only need to type
 * digits. Days and months may come in either order, and "19" may be the start of a year.
 */
export const continueDate = (text: string, format: string) => {
  const mark = /\W+/.exec(format)?.[0] ?? '/'
  const numbers = text.replace(/^\D+/, '').split(/\D+/).slice(0, 3)
  const typed = numbers.pop() ?? ''
  const before = numbers.map((number) => number + mark).join('')
  if (numbers.length === 2) return before + typed.slice(0, numbers[0]?.length === 4 ? 2 : 4)

  const beginsWithYear = numbers.length === 0 && (format.startsWith('Y') || /^(19|20)/.test(typed))
  if (beginsWithYear) return typed.length === 4 && format.startsWith('Y') ? typed + mark : typed
  // If the first number is above 12, it is a day, and a month follows.
  const highest = Number(numbers[0]) > 12 ? 12 : 31
  const whole = Number(typed) * 10 > highest ? typed.padStart(2, '0') : typed
  return before + whole + (whole.length === 2 && Number(whole) <= highest ? mark : '')
}
