import type { AccountTransaction, UserAccount } from './records.ts'

export type StatementFormat = 'pdf' | 'csv' | 'xlsx'

/** The query parameter `statementParams`, as JSON. Both moments are ISO 8601 in UTC, with milliseconds. */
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

/** What happened on a user's accounts in a period: the host draws its own document from it, or sends it for a table. */
export interface StatementData {
  readonly appId: number
  readonly startDate: string
  readonly endDate: string
  readonly user: NumberedTexts<'name'> & Address & { readonly email: string }
  readonly accounts: readonly (Pick<UserAccount, 'accountID' | 'accountName' | 'accountTypeID'> & {
    /** Ends like the masked number that screens show. */
    readonly accountNum: number
  })[]
  /** One for every currency with a balance or a completed transaction. */
  readonly balanceHistoryEnd: readonly {
    readonly accountID: number
    readonly currencyCode: string
    readonly currentBal: number
  }[]
  /** A conversion moves two currencies: its other side is listed too, positive, in its own currency. */
  readonly transactions: readonly StatementTransaction[]
  /** The other sides that `partnerTransactionID` names. */
  readonly partnerTransactions: readonly (NumberedTexts<'partnerName'> & {
    readonly transID: number
    readonly accountID: number
  })[]
}
