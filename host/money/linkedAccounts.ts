import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS } from '../../contract/enumerations.ts'
import type { UserBank } from '../../contract/generated/schema.ts'
import type { Host } from '../Host.ts'
import type { UserRecord } from '../records/Records.ts'
import { hashOf, isSecretOf } from '../records/secrets.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'

/** The first data is made before anybody listens. */
type Keeper = Pick<Host, 'records'> & Partial<Pick<Host, 'live'>>

type LinkedAccount = Omit<UserBank, '__typename' | 'id' | 'userBankID'>

const isPayCard = ({ accountType }: Pick<UserBank, 'accountType'>) =>
  accountType === BANK_ACCOUNT_TYPE.PAYCARD

/** Nobody needs the whole number again, so none is kept. */
const masked = (accountNumber: string) =>
  `•••••${accountNumber.slice(-Math.min(4, Math.floor(accountNumber.length / 2)))}`

const eventOf = (account: UserBank, isRemoved: boolean) => {
  if (isPayCard(account)) return isRemoved ? 'PayCardRemoved' : 'PayCardActivated'
  if (isRemoved) return 'BankRemoved'
  return account.accountStatus === LINKED_ACCOUNT_STATUS.LINKED ? 'BankVerified' : 'BankCreated'
}

/** The bank or paycard at the other end of a transfer, while it is linked. */
export const linkedAccountOf = (
  { banks, payCards }: Pick<UserRecord, 'banks' | 'payCards'>,
  { partnerReference }: Pick<StoredTransaction, 'partnerReference'>,
) => [...banks, ...payCards].find(({ userBankID }) => String(userBankID) === partnerReference)

/** Puts an account into its user's list, in the place that it has there, or takes it out; then tells the user. */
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

/** The ids under which the user has linked this account so far, removed ones too. */
export const earlierLinks = ({ records }: Keeper, account: Numbers) =>
  [...records.linkedNumbers]
    .filter(([, { hash, userID }]) => userID === account.userID && isSecretOf(hash, secretOf(account)))
    .map(([id]) => id)

/** Nobody needs the same bank account twice. */
export const requireNewBank = (host: Keeper, account: Numbers) => {
  const earlier = earlierLinks(host, account)
  const banks = host.records.users.get(account.userID)?.banks ?? []
  if (banks.some(({ id }) => earlier.includes(id))) refuse('isDuplicateAccount')
}

/** Links a bank account or a paycard; of `accountNumber`, given whole, the last digits are kept. */
export const addLinkedAccount = (host: Keeper, account: LinkedAccount) => {
  const id = host.records.newID()
  host.records.linkedNumbers.set(id, { userID: account.userID, hash: hashOf(secretOf(account)) })
  const accountNumber = masked(account.accountNumber)
  return keep(host, { ...account, __typename: 'UserBank', id, userBankID: id, accountNumber })
}

/** Verifies a bank, activates a paycard, hides either. */
export const changeLinkedAccount = (host: Keeper, account: UserBank, accountStatus: number) =>
  keep(host, { ...account, accountStatus })

export const removeLinkedAccount = (host: Keeper, account: UserBank) => keep(host, account, true)
