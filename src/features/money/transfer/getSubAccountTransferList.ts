/*
 * Picks a pair of accounts for a new transfer. The active account pays, unless it is the debit
 * card, which is then topped up from the primary account.
 */
import { SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import type { User, UserAccount } from '../../../../contract/records'

type Account = Pick<UserAccount, 'accountID' | 'accountStatusID' | 'accountTypeID'>

interface Owner {
  readonly accounts: readonly Account[]
  readonly activeAccount: Pick<User['activeAccount'], 'accountID' | 'accountTypeID'>
}

const { DEBIT_CARD, PRIMARY } = SUB_ACCOUNT_TYPE

/** Suggests the accounts between which most users want to move money. Returns their ids. */
export const getSubAccountTransferList = (
  { accounts, activeAccount }: Owner,
  toAccountID: number,
): readonly [from: number, to: number] => {
  const active = activeAccount.accountID
  // Without a primary account the active one stands in, so later fallbacks still have an id.
  const primary = accounts.find(({ accountTypeID }) => accountTypeID === PRIMARY)?.accountID ?? active
  if (activeAccount.accountTypeID === DEBIT_CARD) return [primary, active]

  const wanted = accounts.find(({ accountID }) => accountID === toAccountID)
  const card = accounts.find((account) => account.accountTypeID === DEBIT_CARD && isAccountApproved(account))
  const other = accounts.find(
    ({ accountTypeID }) => accountTypeID !== PRIMARY && accountTypeID !== DEBIT_CARD,
  )
  // The account asked for comes first, then an approved card, then any account of another type,
  // and last the primary one.
  const target = (wanted ?? card ?? other)?.accountID ?? primary
  // The active account cannot also be the target while another primary exists: active 2 and wanted
  // 2 give [2, 1]. With a single account both ids are the same.
  return [active, target === active ? primary : target]
}
