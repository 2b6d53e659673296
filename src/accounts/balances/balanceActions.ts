/*
 * Builds the list of actions for one currency balance, each with a text and a route. A debit
 * account gets the transfer alone, whatever the currency. For other accounts the currency decides
 * on withdrawing and depositing, and the user's country on converting.
 */
import type { EditionMetadata } from '../../../contract/pageConfig'
import type { User, UserAccount } from '../../../contract/records'
import { convertRoute, depositRoute, withdrawRoute } from './currencyRoutes'

interface Options {
  readonly account: Pick<UserAccount, 'isDebit'>
  readonly currencyCode: string
  readonly metadata: Pick<EditionMetadata, 'allowPHPDepositAndWithdraw'>
  readonly user: Pick<User, 'address'>
}

/** What can be done with the balance of one currency. */
export const balanceActions = ({ account, currencyCode, metadata, user }: Options) => {
  if (account.isDebit) {
    return [{ id: 'transfer', textId: 'global.Transfer', to: '/wallet/subaccount/transfer' as const }]
  }
  const cashCurrencies = ['USD', 'MXN', ...(metadata.allowPHPDepositAndWithdraw ? ['PHP'] : [])]
  const hasCash = cashCurrencies.includes(currencyCode)
  // A refused action is `false` until the filter drops it: EUR leaves only `convert`, and for a
  // user in Mexico an empty list.
  return [
    hasCash && {
      id: 'withdraw',
      textId: 'global.Withdraw',
      to: withdrawRoute(currencyCode),
    },
    hasCash && {
      id: 'deposit',
      textId: 'global.Deposit',
      to: depositRoute(currencyCode),
    },
    user.address.countryCode !== 'MX' && {
      id: 'convert',
      textId: 'global.Convert',
      to: convertRoute(currencyCode),
    },
  ].filter((action) => action !== false)
}
