/**
 * In ms. How long the user has to confirm a transfer between own accounts, a conversion or a Western Union cash-out.
 */
export const confirmationLifetime = 5 * 60_000
