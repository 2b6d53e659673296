/** How long a user may take to confirm what moves between the own accounts and currencies, in ms. */
export const confirmationLifetime = 5 * 60_000
