/** The parts of a date in the order in which somebody writes them: "MDY". */
type DateOrder = string

/** Looks at what is written already: who begins with the year goes on with the month. */
const orderOf = (numbers: readonly string[], format: string): DateOrder => {
  if (numbers[0]?.length === 4) return 'YMD'
  const order = format.replace(/\W/g, '').replace(/(.)\1+/g, '$1')
  return order === 'YMD' && numbers[2]?.length === 4 ? 'DMY' : order
}

const digitsOf = (part: string | undefined) => (part === 'Y' ? 4 : 2)

/** Digits without marks, as "03311990", cut where the parts end. */
const cut = (digits: string, order: DateOrder) => {
  const [first, second] = [digitsOf(order[0]), digitsOf(order[1])]
  return [digits.slice(0, first), digits.slice(first, first + second), digits.slice(first + second)]
}

const isReal = (year: number, month: number, day: number) => {
  const date = new Date(0)
  date.setUTCFullYear(year, month - 1, day)
  return date.getUTCMonth() === month - 1 && date.getUTCDate() === day
}

/**
 * The date that a text means, as "1990-03-31"; nothing while it is none. The text follows the locale's `format`, such
 * as "MM/DD/YYYY", or begins with the year. Two digits name the latest such year that isn't after `lastYear`.
 */
export const readDate = (text: string, format: string, lastYear: number): string | undefined => {
  const isPlain = /^\d{8}$/.test(text.trim())
  const numbers = text.trim().split(/[\s./-]+/)
  const readings = isPlain ? [cut(text.trim(), orderOf([], format)), cut(text.trim(), 'YMD')] : [numbers]
  for (const reading of readings) {
    const order = orderOf(reading, format)
    const [year = '', month = '', day = ''] = ['Y', 'M', 'D'].map((part) => reading[order.indexOf(part)])
    if (reading.length !== 3 || !/^(\d\d|\d{4}) \d\d? \d\d?$/.test(`${year} ${month} ${day}`)) continue
    const fullYear = year.length === 4 ? Number(year) : lastYear - ((lastYear - Number(year)) % 100)
    if (!isReal(fullYear, Number(month), Number(day))) continue
    return [String(fullYear).padStart(4, '0'), month.padStart(2, '0'), day.padStart(2, '0')].join('-')
  }
  return undefined
}

/** A date such as "1990-03-31" as it is written in the `format`. */
export const writeDate = (date: string, format: string) => {
  const [year = '', month = '', day = ''] = date.split('-')
  return format.replace('YYYY', year).replace('MM', month).replace('DD', day)
}

/** Goes on to the next part of a date as soon as the typed one is complete, so that digits alone are enough. */
export const continueDate = (text: string, format: string) => {
  const mark = /\W+/.exec(format)?.[0] ?? '/'
  const numbers = text.replace(/^\D+/, '').split(/\D+/).slice(0, 3)
  const part = orderOf(numbers, format)[numbers.length - 1]
  const length = digitsOf(part)
  const typed = numbers.pop() ?? ''
  const before = numbers.map((number) => number + mark).join('')
  if (numbers.length === 2 || !typed) return before + typed.slice(0, length)

  const highest = { D: 31, M: 12 }[part ?? ''] ?? 9999
  const whole = Number(typed) * 10 > highest ? typed.padStart(length, '0') : typed
  const head = whole.slice(0, length)
  // "19" is no month: somebody begins with the year.
  if (head.length < length || Number(head) > highest) return before + typed
  return before + head + mark + whole.slice(length)
}
