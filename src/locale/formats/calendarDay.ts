/** The midnight that began a moment's calendar day, or the day so many days later. */
export const startOfDay = (date: Date, daysLater = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime()

/** Both moments fall on one calendar day of the device. */
export const isSameDay = (a: Date, b: Date) => startOfDay(a) === startOfDay(b)

/** The first moment falls on the calendar day before the second. */
export const isYesterday = (date: Date, today: Date) => startOfDay(date, 1) === startOfDay(today)

/** The moment at which a clock in UTC shows what the device's clock shows at the given one. */
export const localTimeAsUtc = (date: Date) => new Date(date.getTime() - date.getTimezoneOffset() * 60_000)

/** A moment's day as the device's calendar has it, "2026-12-31". */
export const calendarDayOf = (date: Date) => localTimeAsUtc(date).toISOString().slice(0, 10)
