const countries: readonly string[] = ['MX', 'PH']

/** Whether people of this country must tell more about themselves before they may hold money. */
export const needsKyc = (countryCode: string) => countries.includes(countryCode)
