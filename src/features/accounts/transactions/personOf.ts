import type { AccountTransaction } from '../../../../contract/records'

/** The name of the other person, or an empty text if there is none. */
export const personOf = ({ transactionUser }: Pick<AccountTransaction, 'transactionUser'>) =>
  transactionUser?.name.filter(Boolean).join(' ') ?? ''
