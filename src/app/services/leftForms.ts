/**
 * What forms held when they were left, by their page's address. It is gone with the session, and once somebody comes to the
 * page anew.
 */
export const leftForms = new Map<string, unknown>()
