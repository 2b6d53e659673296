/** Hides what lets a reader act for someone: the end of a mailed link, the tokens of a query. */
export const withoutTokens = (text: string) =>
  text
    .replace(/(\/token\/)[^?#\s]+/g, '$1...')
    .replace(/([?&](?:_csrf|access_token|token)=)[^&#\s]+/g, '$1...')

/** The same for every text of a record. */
export const allWithoutTokens = <Values extends object>(record: Values): Values =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      typeof value === 'string' ? withoutTokens(value) : value,
    ]),
  ) as Values
