/** Turns a date such as "1990-03-31" into a moment that is on this date in nearly every time zone. */
export const normalizeDateToNoonUtc = (date: string) => date && `${date}T12:00:00.000Z`
