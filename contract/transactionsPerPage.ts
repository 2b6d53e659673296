/** The host gives as many transactions at a time; a shorter page is the last one. */
export const transactionsPerPage = 10
