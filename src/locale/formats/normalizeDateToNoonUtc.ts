/** Sends a date such as a birthday, "1990-03-31", as the moment that lies on that day in nearly every time zone. */
export const normalizeDateToNoonUtc = (date: string) => date && `${date}T12:00:00.000Z`
