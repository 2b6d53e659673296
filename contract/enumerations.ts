export const TRANS_STATE = {
  COMPLETE: 1,
  PENDING: 2,
  REJECTED: 3,
  CANCELED: 4,
  INITIATED: 5,
  CANCELED_FROM_INITIATED: 6,
} as const

export const TRANS_TYPE = {
  DEPOSIT: 1,
  WITHDRAWAL: 2,
  ADJUSTMENT: 8,
  TRANSFER: 10,
  CURRENCY_CONVERSION: 11,
  MONEY_REQUEST: 12,
  BILL_PAY: 13,
  ACCOUNT_TRANSFER: 14,
  CARD: 15,
} as const

/** The transactions for which users can switch on e-mail alerts. */
export const ALERT_TRANSACTION_TYPE = {
  CURRENCY_CONVERSION: TRANS_TYPE.CURRENCY_CONVERSION,
  DEPOSIT: TRANS_TYPE.DEPOSIT,
  MONEY_REQUEST: TRANS_TYPE.MONEY_REQUEST,
  TRANSFER: TRANS_TYPE.TRANSFER,
  WITHDRAWAL: TRANS_TYPE.WITHDRAWAL,
} as const

/** The sub-types of debit-card transactions. */
export const CARD_EVENT = {
  DEBIT_CARD_TRANSFER: 125,
  DEBIT_CARD_PURCHASE: 126,
  DEBIT_CARD_DEPOSIT: 127,
  DEBIT_CARD_WITHDRAWAL: 128,
  DEBIT_CARD_ADJUSTMENT: 129,
  DEBIT_CARD_ACH_REVERSAL: 130,
  DEBIT_CARD_BILL_PAYMENT: 131,
  DEBIT_CARD_CHECK: 132,
  DEBIT_CARD_HOLD: 133,
  DEBIT_CARD_FEE: 134,
  DEBIT_CARD_FEE_REVERSAL: 135,
  DEBIT_CARD_APPLICATION_FEE: 184,
} as const

/** The method of a deposit, withdrawal or transfer, or the event of a card transaction. */
export const TRANS_SUB_TYPE = {
  ACH: 14,
  OTHER_WITHDRAWAL: 18,
  ...CARD_EVENT,
  /** A bill in the United States. `US_BILL_BY_CHECK` is paid by paper check. */
  US_BILL: 137,
  US_BILL_BY_CHECK: 138,
  CASH: 201,
  CREDIT_CARD: 202,
  DEBIT_CARD: 203,
  DIRECT_DEPOSIT: 204,
  WU_OBRIN_DEPOSIT: 205,
  WU_USER_TO_THIRD_PARTY_CASH_OUT: 206,
  'BTS_-_CSH_TO_CSA': 207,
  'BTS_-_CSH_TO_CSH': 208,
  'BTS_-_CSH_TO_ATM': 209,
  'BTS_-_CSH_TO_ACC': 210,
  DEBIT_TO_DEBIT_TRANSFER: 211,
} as const

/** `partners.ts` describes each partner. */
export const PARTNER_TYPE = {
  BTS: 2,
  INPAMEX: 3,
  UNION_BANK: 4,
  SENDAH_REMIT: 5,
  BBVA: 7,
  WESTERN_UNION_OBRIN: 8,
  WESTERN_UNION: 9,
  WELLS_FARGO: 1000,
} as const

export const SUB_ACCOUNT_TYPE = { PRIMARY: 1, SECONDARY: 2, DEBIT_CARD: 5 } as const

/** Secondary, healthcare and other: the accounts that users open and name themselves. */
export const SUB_ACCOUNT_TYPE_OPTIONS: readonly number[] = [2, 3, 4]

export const ACCOUNT_STATUS = {
  APPROVED: 1,
  APPROVED_PENDING_EMBOSSING: 2,
  DOCUMENT_REQUIRED: 3,
  PENDING: 4,
  REJECTED: 5,
} as const

/** The type of a linked account: a bank account or an employer's paycard. */
export const BANK_ACCOUNT_TYPE = { CHECKING: 1, SAVINGS: 2, PAYCARD: 3 } as const

/** Any other value means pending. */
export const LINKED_ACCOUNT_STATUS = {
  /** A verified bank account or an activated paycard. */
  LINKED: 1,
  /** Not shown in any list. */
  HIDDEN: 2,
  /** A paycard that the employer has not released yet. */
  PENDING: 4,
  /** A bank account that the user has not verified yet with its trial deposits. */
  UNVERIFIED: 5,
  /** A paycard that the user can activate now. */
  INACTIVE: 6,
} as const

/** The state of the identity check for a debit card. 0 if there is none. */
export const KYC_STATUS = { PENDING: 1, PROCESSING: 2, FAILURE: 3 } as const

export const USER_TYPE = { PERSONAL: 1, BUSINESS: 2, GOVERNMENT: 3 } as const

/**
 * The host sets this description when the user has confirmed a cash-out to another person but not yet paid for it in
 * cash.
 */
export const CONTINUE_CASH_OUT_DESCRIPTION = 'Continue this cash-out at a Western Union location'
