import type { EditionMetadata } from '../../../contract/pageConfig'
import type { User, UserAccount } from '../../../contract/records'

interface Options {
  readonly account: Pick<UserAccount, 'isDebit'>
  readonly currencyCode: string
  readonly metadata: Pick<EditionMetadata, 'allowPHPDepositAndWithdraw'>
  readonly user: Pick<User, 'address'>
}

/** What can be done with the balance of one currency. */
export const balanceActions = ({ account, currencyCode, metadata, user }: Options) => {
  if (account.isDebit) {
    return [{ id: 'transfer', textId: 'global.Transfer', to: '/wallet/subaccount/transfer' }]
  }
  const cashCurrencies = ['USD', 'MXN', ...(metadata.allowPHPDepositAndWithdraw ? ['PHP'] : [])]
  const hasCash = cashCurrencies.includes(currencyCode)
  return [
    hasCash && {
      id: 'withdraw',
      textId: 'global.Withdraw',
      to: `/wallet/withdraw/currency/${currencyCode}/general`,
    },
    hasCash && {
      id: 'deposit',
      textId: 'global.Deposit',
      to: `/wallet/deposit/currency/${currencyCode}/general`,
    },
    user.address.countryCode !== 'MX' && {
      id: 'convert',
      textId: 'global.Convert',
      to: `/wallet/convert/currency/${currencyCode}/flip/0`,
    },
  ].filter((action) => action !== false)
}
