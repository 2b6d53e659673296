/** What the host applies, the client names and the legal documents state: amounts are hundredths of their currency. */

export const adultAge = 18

/** After so many wrong passwords within an hour, sign-in waits. */
export const wrongPasswordsPerHour = 5

export const fees = {
  /** Of a bill that is paid by paper check in the United States. */
  paperCheck: 1_50,
  /** Of a withdrawal to a bank account in the United States. */
  bankWithdrawal: 1_00,
  /** In pesos, of cash that a partner pays out or takes in at a counter in Mexico. */
  mexicanCounter: 35_00,
} as const

export const limits = {
  leastCardToCard: 1_00,
  /** Of one bill, and of all bills of a day, in the United States. */
  mostForBill: 2500_00,
  mostForBillsPerDay: 4000_00,
  /** In pesos, of all bills of a day in Mexico. */
  mostForMexicanBillsPerDay: 10_000_00,
  accountsPerUser: 6,
} as const
