/** The currencies that an account can hold. */
export const currencyCodes = ['USD', 'MXN', 'EUR', 'PEN', 'ARS', 'CAD', 'GBP', 'PHP'] as const

export type Currency = (typeof currencyCodes)[number]
