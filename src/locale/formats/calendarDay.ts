const dayOf = (date: Date, daysLater = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime()

/** Both moments fall on one calendar day of the device. */
export const isSameDay = (a: Date, b: Date) => dayOf(a) === dayOf(b)

/** The first moment falls on the calendar day before the second. */
export const isYesterday = (date: Date, today: Date) => dayOf(date, 1) === dayOf(today)

/** Sends a date such as a birthday, "1990-03-31", as the moment that lies on that day in nearly every time zone. */
export const normalizeDateToNoonUtc = (date: string) => date && `${date}T12:00:00.000Z`
