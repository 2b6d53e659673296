import { currencyCodes } from '../../../../contract/currencies'
import type { User } from '../../../../contract/records'
import type { RouteParams } from '../../../ui/pages/Path'
import { sortBalances } from '../../accounts/sortBalances'

interface Owner extends Pick<User, 'currency'> {
  readonly activeAccount: Pick<User['activeAccount'], 'balances'>
}

/**
 * From the currency of the address into the user's own; flipped, the other way round. Who starts from the own one most
 * likely wants the other that the account holds.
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
