import { BANK_ACCOUNT_TYPE } from '../../contract/enumerations.ts'

/** The banks that can be linked through Plaid. All customers of a bank have the same account there. */
export const plaidBanks = [
  {
    id: 'harbor-pine',
    name: 'Harbor & Pine Credit Union',
    /** Whether users sign in on the bank's own page instead of in Plaid's dialog. */
    hasOwnPage: true,
    account: {
      routingNum: '005550101',
      accountNumber: '5550148206',
      accountType: BANK_ACCOUNT_TYPE.CHECKING,
    },
  },
  {
    id: 'first-prairie',
    name: 'First Prairie Savings',
    hasOwnPage: false,
    account: { routingNum: '995550102', accountNumber: '5550143391', accountType: BANK_ACCOUNT_TYPE.SAVINGS },
  },
] as const

export const plaidBankOf = (bankID: string) => plaidBanks.find(({ id }) => id === bankID)
