/** What the host applies, the client names and the legal documents state: amounts are hundredths of their currency. */

export const adultAge = 18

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

export const limits = {
  leastCardToCard: 1_00,
  /** Of one bill, and of all bills of a day, in the United States. */
  mostForBill: 2500_00,
  mostForBillsPerDay: 4000_00,
  /** In pesos, of all bills of a day in Mexico. */
  mostForMexicanBillsPerDay: 10_000_00,
  accountsPerUser: 6,
  /** In pesos, of one cash-out in the Philippines. */
  mostForPhilippineCashOut: 100_000_00,
} as const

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
