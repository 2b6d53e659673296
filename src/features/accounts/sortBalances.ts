import type { AccountBalance } from '../../../contract/records'

type Balance = Pick<AccountBalance, 'currencyCode'> & Partial<AccountBalance>

/** The user's own currency, then US dollars, both even without money; then the others, the fullest first. */
export function sortBalances(
  balances: readonly Balance[] = [],
  currentCurrency?: string,
): readonly Balance[] {
  const pinnedCodes = [...new Set([currentCurrency || 'USD', 'USD'])]
  const pinned = pinnedCodes.map(
    (currencyCode) => balances.find((balance) => balance.currencyCode === currencyCode) ?? { currencyCode },
  )
  // An empty balance comes after one in debt, too.
  const rank = ({ currentBal }: Balance) => currentBal || Number.NEGATIVE_INFINITY
  const others = balances
    .filter(({ currencyCode }) => !pinnedCodes.includes(currencyCode))
    .toSorted((a, b) => (rank(a) === rank(b) ? 0 : rank(b) - rank(a)))
  return [...pinned, ...others]
}
