const dayOf = (date: Date, daysLater = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime()

/** Both moments fall on one calendar day of the device. */
export const isSameDay = (a: Date, b: Date) => dayOf(a) === dayOf(b)

/** The first moment falls on the calendar day before the second. */
export const isYesterday = (date: Date, today: Date) => dayOf(date, 1) === dayOf(today)
