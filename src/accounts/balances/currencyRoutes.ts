/** Where money of one currency is paid in. */
export const depositRoute = (currencyCode: string) => `/wallet/deposit/currency/${currencyCode}/general`

/** Where it is paid out. */
export const withdrawRoute = (currencyCode: string) => `/wallet/withdraw/currency/${currencyCode}/general`

/** Where it is changed into another currency. */
export const convertRoute = (currencyCode: string) => `/wallet/convert/currency/${currencyCode}/flip/0`
