const countries: readonly string[] = ['MX', 'PH']

/** Whether users in this country must answer more questions about themselves before they can hold money. */
export const needsKyc = (countryCode: string) => countries.includes(countryCode)
