/** The options that users choose from for Western Union, in the words that Western Union expects. */
export const westernUnionOptions = {
  /** At most 20 characters. */
  relationship: [
    'Family',
    'Friend',
    'Trade/BusinesPartner',
    'Employee/Employer',
    'Donor/Receiver of Ch',
    'Purchaser/Seller',
  ],
  /** With HTML entities. */
  transactionReason: [
    'Family Support/Living Expenses',
    'Saving/Investments',
    'Gift',
    'Goods &amp; Services payment',
    'Travel expenses',
    'Education/School Fee',
    'Rent/Mortgage',
    'Emergency/Medical Aid',
    'Charity/Aid Payment',
    'Employee Payroll/Employee Expense',
    'Prize or Lottery Fees/Taxes',
  ],
  deliveryService: { 'Money in Minutes': '000' },
  transactionType: ['WMF', 'WMN'],
} as const

/** In whole pesos. From this amount on, Western Union wants to know why the money is sent. */
export const westernUnionLargeAmount = 5000
