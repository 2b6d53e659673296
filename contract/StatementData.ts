import type { AccountTransaction, UserAccount } from './records.ts'

export type StatementFormat = 'pdf' | 'csv' | 'xlsx'

/** Sent as JSON in the query parameter `statementParams`. Both dates are ISO 8601 in UTC, with milliseconds. */
export interface StatementRequest {
  readonly fileFormat: StatementFormat
  readonly fromDate: string
  readonly toDate: string
}

type NumberedTexts<Name extends string> = Readonly<Record<`${Name}${1 | 2 | 3 | 4}`, string>>

type Address = NumberedTexts<'addressLine'> & {
  readonly addressLocality: string
  readonly addressRegion: string
  readonly addressPostcode: string
  readonly addressCountryCode: string
}

type StatementTransaction = Pick<
  AccountTransaction,
  | 'accountID'
  | 'amount'
  | 'currencyCode'
  | 'transStateID'
  | 'transTypeID'
  | 'transSubTypeID'
  | 'partnerTransactionID'
  | 'description'
  | 'sortDate'
  | 'updateDate'
>

/**
 * The activity on a user's accounts in a period. For a PDF the host draws the statement from this itself. For CSV and
 * XLSX it sends this, and the client makes the table.
 */
export interface StatementData {
  readonly appId: number
  readonly startDate: string
  readonly endDate: string
  readonly user: NumberedTexts<'name'> & Address & { readonly email: string }
  readonly accounts: readonly (Pick<UserAccount, 'accountID' | 'accountName' | 'accountTypeID'> & {
    /** Its last four digits are those of the masked number on the screens. */
    readonly accountNum: number
  })[]
  /** For each account, one entry for every currency that it has used, and one for the user's own currency. */
  readonly balanceHistoryEnd: readonly {
    readonly accountID: number
    readonly currencyCode: string
    readonly currentBal: number
  }[]
  /** A conversion has two entries: the money out in one currency and the money in, positive, in the other. */
  readonly transactions: readonly StatementTransaction[]
  /** The other party of each transaction between two accounts. `partnerTransactionID` refers to `transID`. */
  readonly partnerTransactions: readonly (NumberedTexts<'partnerName'> & {
    readonly transID: number
    readonly accountID: number
  })[]
}
