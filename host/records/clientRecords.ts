/** Turns stored records into the records that the client gets. Leaves out what its user must not see. */

import { SUB_ACCOUNT_TYPE, TRANS_STATE } from '../../contract/enumerations.ts'
import type { AccountBalance, AccountTransaction, UserPublic } from '../../contract/generated/schema.ts'
import { transactionsPerPage } from '../../contract/transactionsPerPage.ts'
import { isProved } from './findUsers.ts'
import { profilesOf } from './newUser.ts'
import type { AccountRecord, Records, UserRecord } from './Records.ts'
import type { StoredTransaction } from './Transactions.ts'

export const shownBalances = (records: Records, accountID: number): AccountBalance[] => {
  const account = records.accounts.get(accountID)
  const owner = account && records.users.get(account.userID)
  const currencies = new Set([...(owner ? [owner.currency] : []), ...records.ledger.currenciesOf(accountID)])
  return [...currencies].map((currencyCode) => {
    const units = records.ledger.centsOf(accountID, currencyCode) / 100
    return {
      __typename: 'AccountBalance',
      id: `${accountID}:${currencyCode}`,
      accountID,
      currencyCode,
      available: units,
      currentBal: units,
    }
  })
}

/** Somebody else's verified e-mail address and phone number. Each is empty unless the viewer has already used it. */
export const knownHandles = (records: Records, viewerID: number, { profiles }: UserRecord) => {
  const { email, phone } = profiles.local
  const unknown = profilesOf({}).local
  const isKnown = (contact: typeof email | typeof phone) =>
    isProved(contact) && records.hasUsedHandle(viewerID, contact.value)
  return { email: isKnown(email) ? email : unknown.email, phone: isKnown(phone) ? phone : unknown.phone }
}

const shownCounterparty = (records: Records, viewerID: number, userID: number | null): UserPublic | null => {
  const user = userID === null ? undefined : records.users.get(userID)
  if (!user) return null
  const { appID, id, name, profiles } = user
  const local = { ...profiles.local, ...knownHandles(records, viewerID, user) }
  return { __typename: 'UserPublic', id, appID, name, profiles: { ...profiles, local } }
}

export const shownTransaction = (records: Records, transaction: StoredTransaction): AccountTransaction => {
  const {
    cents,
    chargesCents: _,
    feeCents,
    counterpartyID,
    movedDate: __,
    startedBy: ___,
    ...rest
  } = transaction
  return {
    __typename: 'AccountTransaction',
    ...rest,
    id: rest.transID,
    amount: cents / 100,
    fee: feeCents / 100,
    transactionUser: shownCounterparty(records, rest.userID, counterpartyID),
  }
}

const unconfirmedStates: readonly number[] = [TRANS_STATE.INITIATED, TRANS_STATE.CANCELED_FROM_INITIATED]

/**
 * Whether the account's owner can see the transaction. If another user has started it, it is hidden until it is
 * confirmed.
 */
export const isVisible = ({ startedBy, transStateID, userID }: StoredTransaction) =>
  startedBy === userID || !unconfirmedStates.includes(transStateID)

/** Newest first. */
export const visibleTransactions = (records: Records, accountID: number) =>
  records.transactions.ofAccount(accountID).filter(isVisible)

export const shownAccount = (records: Records, account: AccountRecord) => ({
  __typename: 'UserAccount' as const,
  ...account,
  id: account.accountID,
  balances: shownBalances(records, account.accountID),
  transactions: visibleTransactions(records, account.accountID)
    .filter(({ archived }) => archived === 0)
    .slice(0, transactionsPerPage)
    .map((transaction) => shownTransaction(records, transaction)),
})

/** The whole user. If `accountID` is missing, the primary account is the active one. */
export const shownUser = (records: Records, user: UserRecord, accountID = 0) => {
  const accounts = records.accountsOf(user.id).map((account) => shownAccount(records, account))
  const { pin, ...rest } = user
  return {
    ...rest,
    accounts,
    activeAccount:
      accounts.find(({ id }) => id === accountID) ??
      accounts.find(({ accountTypeID }) => accountTypeID === SUB_ACCOUNT_TYPE.PRIMARY) ??
      accounts[0],
    auth: { pin },
  }
}
