/** The time in ms at which the date's calendar day begins, or the one that is `daysLater` days later. */
export const startOfDay = (date: Date, daysLater = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime()

/** Whether both moments are on the same day, in the device's time zone. */
export const isSameDay = (a: Date, b: Date) => startOfDay(a) === startOfDay(b)

/** Whether `date` is on the day before `today`, in the device's time zone. */
export const isYesterday = (date: Date, today: Date) => startOfDay(date, 1) === startOfDay(today)

/** Shifts a moment, so that its time in UTC is the time that the device's clock shows at the original moment. */
export const localTimeAsUtc = (date: Date) => new Date(date.getTime() - date.getTimezoneOffset() * 60_000)

/** The date in the device's time zone, such as "2026-12-31". */
export const calendarDayOf = (date: Date) => localTimeAsUtc(date).toISOString().slice(0, 10)
