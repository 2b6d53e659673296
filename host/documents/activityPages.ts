import type { MappedAccount } from '../../src/features/accounts/statements/accountsMapping.ts'

/** About eight sheets of paper. */
const transactionsTogether = 250

/** Divides the transactions into groups, so that long statements are drawn in parts. */
export const activityPages = (accounts: Iterable<MappedAccount>) => {
  const pages: MappedAccount[][] = [[]]
  let room = transactionsTogether
  for (const account of accounts) {
    let rest = account.transactions.toSorted((a, b) => a.currencyCode.localeCompare(b.currencyCode))
    do {
      if (room === 0) {
        pages.push([])
        room = transactionsTogether
      }
      const transactions = rest.slice(0, room)
      pages.at(-1)?.push({ ...account, transactions })
      rest = rest.slice(room)
      room -= transactions.length
    } while (rest.length > 0)
  }
  return pages
}
