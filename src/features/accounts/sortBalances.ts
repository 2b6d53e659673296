import type { AccountBalance } from '../../../contract/records'

type Balance = Pick<AccountBalance, 'currencyCode'> & Partial<AccountBalance>

/** First the user's own currency and US dollars, even if they are empty. Then the others, the largest amount first. */
export function sortBalances(
  balances: readonly Balance[] = [],
  currentCurrency?: string,
): readonly Balance[] {
  const pinnedCodes = [...new Set([currentCurrency || 'USD', 'USD'])]
  const pinned = pinnedCodes.map(
    (currencyCode) => balances.find((balance) => balance.currencyCode === currencyCode) ?? { currencyCode },
  )
  // An empty balance comes after a negative one.
  const rank = ({ currentBal }: Balance) => currentBal || Number.NEGATIVE_INFINITY
  const others = balances
    .filter(({ currencyCode }) => !pinnedCodes.includes(currencyCode))
    .toSorted((a, b) => (rank(a) === rank(b) ? 0 : rank(b) - rank(a)))
  return [...pinned, ...others]
}
