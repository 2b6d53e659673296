import type { EditionMetadata } from '../../../../contract/pageConfig'
import type { User, UserAccount } from '../../../../contract/records'
import { type CashDirection, cashMethodsFor } from '../../money/cash/cashMethods'
import { convertRoute, depositRoute, withdrawRoute } from './currencyRoutes'

interface Options {
  readonly account: Pick<UserAccount, 'isDebit'>
  readonly currencyCode: string
  readonly metadata: Pick<EditionMetadata, 'allowPHPDepositAndWithdraw' | 'hasOnlyCash'>
  readonly user: Pick<User, 'address'>
}

/** What the user can do with the balance of one currency. */
export const balanceActions = ({ account, currencyCode, metadata, user }: Options) => {
  if (account.isDebit) {
    return [
      { id: 'transfer', textId: 'global.Transfer' as const, to: '/wallet/subaccount/transfer' as const },
    ]
  }
  const hasCash = (direction: CashDirection) => cashMethodsFor(metadata, direction, currencyCode).length > 0
  return [
    hasCash('withdraw') && {
      id: 'withdraw',
      textId: 'global.Withdraw' as const,
      to: withdrawRoute(currencyCode),
    },
    hasCash('deposit') && {
      id: 'deposit',
      textId: 'global.Deposit' as const,
      to: depositRoute(currencyCode),
    },
    user.address.countryCode !== 'MX' && {
      id: 'convert',
      textId: 'global.Convert' as const,
      to: convertRoute(currencyCode),
    },
  ].filter((action) => action !== false)
}
