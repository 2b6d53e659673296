import { currencyCodes } from '../../../../contract/currencies'
import type { User } from '../../../../contract/records'
import type { RouteParams } from '../../../ui/pages/Path'
import { sortBalances } from '../../accounts/sortBalances'

interface Owner extends Pick<User, 'currency'> {
  readonly activeAccount: Pick<User['activeAccount'], 'balances'>
}

/**
 * Suggests a conversion from the currency in the URL to the user's own, or the other way round if `flipDefault` is set.
 * If both are the same, the second one is the other currency with the highest balance.
 */
export const currenciesToConvert = (
  { activeAccount, currency }: Owner,
  { currencyCode, flipDefault }: RouteParams,
) => {
  const named = currencyCodes.find((code) => code === currencyCode) ?? currency
  const held = sortBalances(activeAccount.balances, currency).find((one) => one.currencyCode !== currency)
  const other = named === currency ? (held?.currencyCode ?? currency) : currency
  const isFlipped = Boolean(Number.parseInt(flipDefault ?? '', 10))
  return isFlipped
    ? { fromCurrencyCode: other, toCurrencyCode: named }
    : { fromCurrencyCode: named, toCurrencyCode: other }
}
