import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS } from '../../contract/enumerations.ts'
import type { UserBank } from '../../contract/generated/schema.ts'
import type { Host } from '../Host.ts'
import type { UserRecord } from '../records/Records.ts'
import { hashOf, isSecretOf } from '../records/secrets.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'

/** `live` is missing while the first data is created, because nobody is connected yet. */
type Keeper = Pick<Host, 'records'> & Partial<Pick<Host, 'live'>>

type LinkedAccount = Omit<UserBank, '__typename' | 'id' | 'userBankID'>

const isPayCard = ({ accountType }: Pick<UserBank, 'accountType'>) =>
  accountType === BANK_ACCOUNT_TYPE.PAYCARD

/** Only the last digits are stored. Nobody needs the whole number again. */
const masked = (accountNumber: string) =>
  `•••••${accountNumber.slice(-Math.min(4, Math.floor(accountNumber.length / 2)))}`

const eventOf = (account: UserBank, isRemoved: boolean) => {
  if (isPayCard(account)) return isRemoved ? 'PayCardRemoved' : 'PayCardActivated'
  if (isRemoved) return 'BankRemoved'
  return account.accountStatus === LINKED_ACCOUNT_STATUS.LINKED ? 'BankVerified' : 'BankCreated'
}

/** The bank or paycard on the other side of a transfer, if it is still linked. */
export const linkedAccountOf = (
  { banks, payCards }: Pick<UserRecord, 'banks' | 'payCards'>,
  { partnerReference }: Pick<StoredTransaction, 'partnerReference'>,
) => [...banks, ...payCards].find(({ userBankID }) => String(userBankID) === partnerReference)

/** Adds an account to its user's list, replaces it there or removes it. Then updates the user's open pages. */
const keep = ({ live, records }: Keeper, account: UserBank, isRemoved = false) => {
  const { userID } = account
  const list = isPayCard(account) ? 'payCards' : 'banks'
  const known = records.users.get(userID)?.[list] ?? []
  const isKnown = known.some(({ id }) => id === account.id)
  const changed = isRemoved
    ? known.filter(({ id }) => id !== account.id)
    : isKnown
      ? known.map((one) => (one.id === account.id ? account : one))
      : [...known, account]
  records.changeUser(userID, { [list]: changed })
  const payload = isPayCard(account) ? { id: userID, userID, payCards: [account] } : [account]
  live?.push(userID, eventOf(account, isRemoved), payload)
  return account
}

type Numbers = Pick<LinkedAccount, 'accountNumber' | 'routingNum' | 'userID'>

const secretOf = ({ accountNumber, routingNum }: Numbers) => `${routingNum} ${accountNumber}`

/** The ids of all links that the user has ever made to this account, including removed ones. */
export const earlierLinks = ({ records }: Keeper, account: Numbers) =>
  [...records.linkedNumbers]
    .filter(([, { hash, userID }]) => userID === account.userID && isSecretOf(hash, secretOf(account)))
    .map(([id]) => id)

/** Refuses a bank account that the user has already linked. */
export const requireNewBank = (host: Keeper, account: Numbers) => {
  const earlier = earlierLinks(host, account)
  const banks = host.records.users.get(account.userID)?.banks ?? []
  if (banks.some(({ id }) => earlier.includes(id))) refuse('isDuplicateAccount')
}

/** Links a bank account or a paycard. `accountNumber` must be the whole number; only its last digits are stored. */
export const addLinkedAccount = (host: Keeper, account: LinkedAccount) => {
  const id = host.records.newID()
  host.records.linkedNumbers.set(id, { userID: account.userID, hash: hashOf(secretOf(account)) })
  const accountNumber = masked(account.accountNumber)
  return keep(host, { ...account, __typename: 'UserBank', id, userBankID: id, accountNumber })
}

/** Verifies a bank or activates a paycard. */
export const changeLinkedAccount = (host: Keeper, account: UserBank, accountStatus: number) =>
  keep(host, { ...account, accountStatus })

export const removeLinkedAccount = (host: Keeper, account: UserBank) => keep(host, account, true)
