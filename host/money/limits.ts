/*
 * Decides whether a movement of money would take its user above a limit, and returns the error key
 * of the first limit passed. `limitPassedBy` gets the country and level from `termsOf`, then adds
 * the movement to earlier ones of the same kind and currency within each limit's period. Outgoing
 * money is then checked against a monthly count, other money against the balances. Call it before
 * the money moves, because the movement is added to the stored sums and would otherwise count
 * twice.
 */
import {
  CONTINUE_CASH_OUT_DESCRIPTION,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
  USER_TYPE,
} from '../../contract/enumerations.ts'
import { type ByCard, cardLimits, levels } from '../../contract/terms.ts'
import { editions } from '../../editions/editions.ts'
import type { Records, UserRecord } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { rateBetween } from './exchangeRates.ts'

/**
 * The limits of the agreements for moving money. They depend on the user's level and card. Bills have limits of their
 * own too.
 */

const { DEPOSIT, MONEY_REQUEST, TRANSFER, WITHDRAWAL } = TRANS_TYPE
const { COMPLETE, INITIATED, PENDING } = TRANS_STATE
const { MX, PH, US } = levels

/** A transaction, or one that is about to start. */
export type Movement = Pick<
  StoredTransaction,
  'accountID' | 'cents' | 'currencyCode' | 'transTypeID' | 'userID'
> &
  Partial<Pick<StoredTransaction, 'feeCents' | 'transSubTypeID'>>

type Kind = (movement: Movement) => boolean

/**
 * Both sides of a transfer or request have the same type, so the sign of `cents` tells the sender
 * from the receiver. Transfers between a user's own accounts are neither sent nor received.
 */
const isBetweenPeople: Kind = ({ transTypeID }) => transTypeID === TRANSFER || transTypeID === MONEY_REQUEST
const isSent: Kind = (movement) => movement.cents < 0 && isBetweenPeople(movement)
const isWithdrawn: Kind = ({ transTypeID }) => transTypeID === WITHDRAWAL
const isSentOrWithdrawn: Kind = (movement) => isSent(movement) || isWithdrawn(movement)
const isReceived: Kind = (movement) =>
  movement.cents > 0 && (movement.transTypeID === DEPOSIT || isBetweenPeople(movement))
const isCardToCard: Kind = (movement) =>
  isSent(movement) && movement.transSubTypeID === TRANS_SUB_TYPE.DEBIT_TO_DEBIT_TRANSFER

/** Each returns the time from which earlier movements count. */
const alone = () => Number.POSITIVE_INFINITY
/**
 * A sliding period that ends now, not a calendar day or month.
 */
const lastDays = (days: number) => () => Date.now() - days * 86_400_000
/**
 * Midnight UTC on the first of the month. On 15 March it takes today's midnight and goes back 14
 * days, to 1 March.
 */
const thisMonth = () => new Date().setUTCHours(0, 0, 0, 0) - (new Date().getUTCDate() - 1) * 86_400_000

/**
 * `most` is either a list with one amount for each level or amounts by edition name with a
 * default.
 */
type Limit = readonly [kind: Kind, since: () => number, most: readonly number[] | ByCard, refusal: string]

/**
 * The order matters, because the first limit passed supplies the error key. In the US, sent and
 * withdrawn money share one sum.
 */
const limits: Readonly<Record<keyof typeof levels, readonly Limit[]>> = {
  US: [isSentOrWithdrawn, isReceived].flatMap((kind): Limit[] => [
    [kind, alone, US.single, 'aboveMaxAmount'],
    [kind, lastDays(1), US.inDay, 'above24HourLimit'],
    [kind, lastDays(30), US.inMonth, 'above30DayLimit'],
    [kind, lastDays(180), US.inHalfYear, 'above180DayLimit'],
  ]),
  MX: [
    [isReceived, thisMonth, MX.receivedInMonth, 'aboveRunningTransactionCap'],
    [isWithdrawn, lastDays(1), MX.withdrawnInDay, 'above24HourWithdrawalLimit'],
  ],
  PH: [
    [isSent, lastDays(1), PH.sentInDay, 'above24HourLimit'],
    [isSent, lastDays(30), PH.sentInMonth, 'above30DayLimit'],
    [isReceived, lastDays(30), PH.receivedInMonth, 'above30DayDepositLimit'],
    [isWithdrawn, lastDays(1), PH.withdrawnInDay, 'above24HourWithdrawalLimit'],
    [isWithdrawn, lastDays(30), PH.withdrawnInMonth, 'above30DayWithdrawalLimit'],
  ],
}
/**
 * These apply in every country, after the country's own limits.
 */
const limitsOfCards: readonly Limit[] = [
  [isCardToCard, alone, cardLimits.toCard, 'aboveMaxAmount'],
  [isCardToCard, lastDays(1), cardLimits.toCardInDay, 'above24HourLimit'],
  [isCardToCard, lastDays(30), cardLimits.toCardInMonth, 'above30DayLimit'],
]

const currencies = { MX: 'MXN', PH: 'PHP', US: 'USD' } as const

/** The country whose agreement the user has, and a function that finds the user's limit in a list. */
const termsOf = (records: Records, user: UserRecord) => {
  // The edition goes before the address: a user of a Philippine edition has Philippine terms
  // wherever they live. Without a known edition, the address decides between MX and US.
  const edition = editions.find(({ metadata }) => metadata.appId === user.appID)
  const isPhilippine = edition?.homeCountry === 'PH'
  const country: keyof typeof levels = isPhilippine ? 'PH' : user.address.countryCode === 'MX' ? 'MX' : 'US'
  // In the Philippines, approved users have shown an ID, and are therefore at the second level.
  const level = records.levels.get(user.id) ?? (isPhilippine && user.userApproved ? 2 : 1)
  // Levels start at 1 and list positions at 0. A level beyond the end of the list has no limit.
  const mostOf = (most: readonly number[] | ByCard) =>
    ('default' in most ? ((edition && most[edition.name]) ?? most.default) : most[level - 1]) ??
    Number.POSITIVE_INFINITY
  return { country, mostOf }
}

/** Whether the money has moved or is on its way. A request that still needs the other user's consent doesn't count. */
const hasLeft = ({ description, transStateID, transTypeID }: StoredTransaction) =>
  transStateID === COMPLETE ||
  (transStateID === PENDING && transTypeID !== MONEY_REQUEST) ||
  (transStateID === INITIATED && description === CONTINUE_CASH_OUT_DESCRIPTION)

/**
 * Fees are negative and are part of outgoing `cents`, so they are taken out: -1050 with a fee of
 * -50 counts as 1000.
 */
const centsWithoutFee = ({ cents, feeCents = 0 }: Movement) => (cents < 0 ? feeCents - cents : cents)

/** Converts a limit into another currency, in whole units. */
const inCurrency = (cents: number, from: string, to: string) =>
  from === to ? cents : Math.round((cents / 100) * rateBetween(from, to)) * 100

/** Returns the error key if a movement would take its own user above a limit. */
export const limitPassedBy = (records: Records, movement: Movement) => {
  const { accountID, cents, currencyCode, userID } = movement
  const user = records.users.get(userID)
  // A business can receive without limit, including the balance limits below.
  if (!user || (user.userTypeID === USER_TYPE.BUSINESS && isReceived(movement))) return undefined
  const { country, mostOf } = termsOf(records, user)
  // Reaching a limit exactly is allowed. Card limits are in US dollars, the others in the
  // country's currency; both are converted to the movement's currency first.
  const isAbove = (total: number, most: readonly number[] | ByCard) =>
    total > inCurrency(mostOf(most), 'default' in most ? 'USD' : currencies[country], currencyCode)

  const earlier = records.transactionsOf(userID).filter(hasLeft)
  // Money that is on its way may have no `movedDate` yet, so its last update counts instead.
  const earlierSince = (from: number) =>
    earlier.filter(({ movedDate, updateDate }) => (movedDate ?? updateDate) >= from)
  const passed = [...limits[country], ...limitsOfCards].find(([kind, since, most]) => {
    if (!kind(movement)) return false
    // Only the same currency is added up, so movements in two currencies don't share a sum.
    const alike = earlierSince(since()).filter((one) => one.currencyCode === currencyCode && kind(one))
    const total = alike.reduce((sum, one) => sum + centsWithoutFee(one), centsWithoutFee(movement))
    return isAbove(total, most)
  })
  if (passed) return passed[3]

  if (cents < 0) {
    // Counts outgoing movements of every type and currency. With a limit of 10, the eleventh is
    // refused, because 10 were made before.
    const made = earlierSince(thisMonth()).filter((one) => one.cents < 0).length
    const isOneTooMany = country === 'MX' && made >= mostOf(MX.transactionsInMonth)
    return isOneTooMany ? 'aboveRunningTransactionCap' : undefined
  }
  // The sum starts with the new `cents`, so it is the balance after the movement.
  const heldIn = (accountIDs: readonly number[]) =>
    accountIDs.reduce((sum, id) => sum + records.ledger.centsOf(id, currencyCode), cents)
  const isOnCard = records.accounts.get(accountID)?.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD
  const ownIDs = records.accountsOf(userID).map((account) => account.accountID)
  const isFull =
    (isOnCard && isAbove(heldIn([accountID]), cardLimits.balance)) ||
    (country === 'PH' && isReceived(movement) && isAbove(heldIn(ownIDs), PH.balance))
  return isFull ? 'aboveAggregateBalanceLimit' : undefined
}
