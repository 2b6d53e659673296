import type { EditionName } from '../editions/editions.ts'

/** What the host applies, the client names and the legal documents state: amounts are hundredths of their currency. */

export const adultAge = 18

/** Nobody is older: in an earlier date a digit of the year is missing or wrong. */
export const earliestYear = 1900

/** After so many wrong passwords within an hour, sign-in waits. */
export const wrongPasswordsPerHour = 5

/** From here on Obrin asks for a code before money moves, in whatever currency. */
export const obrinCodeAmount = 5000_00

export const fees = {
  /** Of a bill that is paid by paper check in the United States. */
  paperCheck: 1_50,
  /** Of a withdrawal to a bank account in the United States. */
  bankWithdrawal: 1_00,
  /** In pesos, of cash that a partner pays out or takes in at a counter in Mexico. */
  mexicanCounter: 35_00,
  /** In pesos, of words to whoever picks up a cash-out in the Philippines. */
  philippineMessage: 30_00,
} as const

/** The share of a conversion that we keep. It is part of the rate. */
export const conversionCharge = 0.015

export const limits = {
  /** In US dollars, whatever is converted: below it, some currencies would have nothing to give for the money. */
  leastConversion: 2,
  /** Of one bill, and of all bills of a day, in the United States. */
  mostForBill: 2500_00,
  mostForBillsPerDay: 4000_00,
  /** In pesos, of all bills of a day in Mexico. */
  mostForMexicanBillsPerDay: 10_000_00,
  accountsPerUser: 6,
  /** In pesos, of one cash-out in the Philippines. */
  mostForPhilippineCashOut: 100_000_00,
} as const

/**
 * What people may move at each level; everybody begins at the first, and where a list ends, so do its limits. A month is 30
 * days, in Mexico the calendar's.
 */
export const levels = {
  /** In dollars, as much out as in. */
  US: {
    single: [2500_00, 5000_00, 10_000_00],
    inDay: [4000_00, 8000_00, 15_000_00],
    inMonth: [10_000_00, 20_000_00, 40_000_00],
    inHalfYear: [40_000_00, 80_000_00, 160_000_00],
  },
  /** In pesos. The law counts these levels from 2. */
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

/** By the edition that hands out the card; "default" is everybody else's. */
export type ByCard = Readonly<{ default: number } & Partial<Record<EditionName, number>>>

/** Of debit cards, in dollars. */
export const cardLimits = {
  leastToCard: 1_00,
  /** Sent to somebody else's card. */
  toCard: { default: 1000_00, tarnel: 300_00 },
  toCardInDay: { default: 1000_00, tarnel: 300_00 },
  toCardInMonth: { default: 2000_00, tarnel: 1000_00, quarrin: 1000_00 },
  balance: { default: 10_000_00, orvel: 40_000_00 },
} as const satisfies Readonly<Record<string, number | ByCard>>

/** What a cash-out in the Philippines costs, in pesos, up to each amount; above the last it is a share. */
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
