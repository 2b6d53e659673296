/** The host returns this many transactions at a time. A shorter page is the last one. */
export const transactionsPerPage = 10
