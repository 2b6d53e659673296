import type { EditionName } from '../editions/editions.ts'

/**
 * Rules, fees and limits that the host applies, the client shows and the legal documents state. Amounts are in
 * hundredths of their currency.
 */

export const adultAge = 18

/** The earliest year of birth. In an earlier date, a digit of the year is missing or wrong. */
export const earliestYear = 1900

/** After this many wrong passwords within an hour, the user must wait before signing in. */
export const wrongPasswordsPerHour = 5

/** From this amount on, in any currency, Obrin asks for a code before money moves. */
export const obrinCodeAmount = 5000_00

export const fees = {
  /** For a bill that is paid by paper check in the United States. */
  paperCheck: 1_50,
  /** For a withdrawal to a bank account in the United States. */
  bankWithdrawal: 1_00,
  /** In pesos, for cash that a partner pays out or takes in at a counter in Mexico. */
  mexicanCounter: 35_00,
  /** In pesos, for a message to the person who picks up a cash-out in the Philippines. */
  philippineMessage: 30_00,
} as const

/** The share of a conversion that we keep. It is included in the rate. */
export const conversionCharge = 0.015

export const limits = {
  /** In US dollars, for all currencies. Smaller amounts may be worth less than one cent in the other currency. */
  leastConversion: 2,
  /** For one bill, and for all bills in a day, in the United States. */
  mostForBill: 2500_00,
  mostForBillsPerDay: 4000_00,
  /** In pesos, for all bills in a day in Mexico. */
  mostForMexicanBillsPerDay: 10_000_00,
  accountsPerUser: 6,
  /** In pesos, for one cash-out in the Philippines. */
  mostForPhilippineCashOut: 100_000_00,
} as const

/**
 * How much users can move at each level. Everybody starts at the first level. If a list has no value for a level, that
 * level has no limit. A month is 30 days, except in Mexico, where it is a calendar month.
 */
export const levels = {
  /** In dollars. Money out and money in have the same limits. */
  US: {
    single: [2500_00, 5000_00, 10_000_00],
    inDay: [4000_00, 8000_00, 15_000_00],
    inMonth: [10_000_00, 20_000_00, 40_000_00],
    inHalfYear: [40_000_00, 80_000_00, 160_000_00],
  },
  /** In pesos. Mexican law starts to count these levels at 2. */
  MX: {
    receivedInMonth: [25_500_00],
    withdrawnInDay: [12_750_00, 12_750_00],
    transactionsInMonth: [60],
  },
  /** In pesos. */
  PH: {
    sentInDay: [10_000_00, 100_000_00, 250_000_00, 500_000_00],
    sentInMonth: [50_000_00, 500_000_00, 1_000_000_00, 2_000_000_00],
    receivedInMonth: [50_000_00, 500_000_00, 1_000_000_00, 2_000_000_00],
    balance: [50_000_00, 500_000_00, 1_000_000_00, 2_000_000_00],
    withdrawnInDay: [5000_00, 100_000_00, 200_000_00, 400_000_00],
    withdrawnInMonth: [25_000_00, 400_000_00, 800_000_00, 1_600_000_00],
  },
} as const

/** A limit by the edition that issues the card. "default" applies to all other editions. */
export type ByCard = Readonly<{ default: number } & Partial<Record<EditionName, number>>>

/** For debit cards, in dollars. */
export const cardLimits = {
  leastToCard: 1_00,
  /** For one transfer to another user's card. */
  toCard: { default: 1000_00, tarnel: 300_00 },
  toCardInDay: { default: 1000_00, tarnel: 300_00 },
  toCardInMonth: { default: 2000_00, tarnel: 1000_00, quarrin: 1000_00 },
  balance: { default: 10_000_00, orvel: 40_000_00 },
} as const satisfies Readonly<Record<string, number | ByCard>>

/**
 * The fee for a cash-out in the Philippines up to each amount, in pesos. Above the last amount the fee is
 * `philippineCashOutShare` of the amount.
 */
export const philippineCashOutFees = [
  { upTo: 250_00, fee: 30_00 },
  { upTo: 500_00, fee: 45_00 },
  { upTo: 2_000_00, fee: 60_00 },
  { upTo: 3_000_00, fee: 80_00 },
  { upTo: 4_000_00, fee: 95_00 },
  { upTo: 5_000_00, fee: 110_00 },
  { upTo: 7_000_00, fee: 130_00 },
  { upTo: 10_000_00, fee: 150_00 },
  { upTo: 20_000_00, fee: 180_00 },
  { upTo: 30_000_00, fee: 250_00 },
  { upTo: 50_000_00, fee: 350_00 },
] as const
export const philippineCashOutShare = 0.0075
