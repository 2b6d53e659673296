import type { AccountTransaction } from '../../../../contract/records'

/** The name of the person on the other side; an empty text when there is none. */
export const personOf = ({ transactionUser }: Pick<AccountTransaction, 'transactionUser'>) =>
  transactionUser?.name.filter(Boolean).join(' ') ?? ''
