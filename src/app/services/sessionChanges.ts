/**
 * How often someone has signed in or out since the page was opened. What was asked for one user must not be repeated in
 * the name of the next, nor may its refusal reach them.
 */
export const sessionChanges = { count: 0 }
