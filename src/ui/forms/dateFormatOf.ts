const marks: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = { day: 'DD', month: 'MM', year: 'YYYY' }

/** The format of dates in a locale: "MM/DD/YYYY" in the United States. */
export const dateFormatOf = (locale: string) =>
  new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'numeric', year: 'numeric' })
    .formatToParts(0)
    .map(({ type, value }) => marks[type] ?? value)
    .join('')
