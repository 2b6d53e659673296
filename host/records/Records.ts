/** All data of the host, in memory. */

import type { USVendor } from '../../contract/billPay.ts'
import type { User, UserAccount } from '../../contract/generated/schema.ts'
import { Chats } from '../chat/Chats.ts'
import type { WesternUnionTransfer } from '../seed/westernUnionTransfers.ts'
import { EmailLinks } from './EmailLinks.ts'
import { HourlyLimit } from './HourlyLimit.ts'
import { Ledger } from './Ledger.ts'
import { SentCodes } from './SentCodes.ts'
import { SignUpClaims } from './SignUpClaims.ts'
import { Tickets } from './Tickets.ts'
import { Transactions } from './Transactions.ts'

/** The stored part of a user. Accounts and transactions are added when the user is sent to the client. */
export type UserRecord = Omit<
  User,
  'accounts' | 'activeAccount' | 'archivedTransactions' | 'auth' | 'isPreverifiedSkipped'
> & { readonly pin: { readonly created: boolean; readonly status: boolean } }

export type AccountRecord = Pick<
  UserAccount,
  | 'accountID'
  | 'userID'
  | 'accountName'
  | 'accountNum'
  | 'accountStatusID'
  | 'accountTypeID'
  | 'exAccountID'
  | 'isDebit'
  | 'kycStatusInt'
  | 'kycUrl'
>

/** A user's secrets. They are never part of an answer. */
export interface Credential {
  readonly passwordHash: string
  /**
   * Earlier temporary passwords. They still work for a while: their mails may arrive late, and anybody can request a
   * new one.
   */
  readonly earlierHashes?: readonly string[]
  /** When the temporary password expires. */
  readonly temporaryUntil?: number
  /** An employer or a law firm has opened the account, and the user has not taken it over yet. */
  readonly needsOnboarding?: boolean
  /** The times of wrong passwords since the last correct one. */
  readonly failures: readonly number[]
  /** The last digits of the social security number, which the user needs to take over the account. */
  readonly last4SSN?: string
  readonly ssnFailures?: number
}

/** The data of an identity document. */
interface IdentityCard {
  readonly type: string
  readonly number: string
  /** A date such as "2031-08-31". Empty if the document never expires. */
  readonly expires: string
}

export type DocumentKind = 'identificationCards' | 'signatures' | 'verificationPhotos'

/** A document that a user has sent to get the account approved. */
export interface SentDocument {
  readonly card?: IdentityCard
  /** As `data:` URLs. */
  readonly pictures: readonly string[]
}

/** Another application that may ask users for permission to act for them. */
export interface OAuthClient {
  readonly id: string
  readonly displayName: string
  readonly domainURI: string
  /** The only URLs to which users are sent back. */
  readonly redirectURIs: readonly string[]
}

/**
 * A verified address or number that the user has replaced. It still signs the user in until the new one is verified,
 * because the new one may be mistyped.
 */
interface FormerHandle {
  readonly appID: number
  readonly userID: number
  readonly kind: 'email' | 'phone'
  readonly value: string
}

interface Invitation {
  readonly userID: number
  readonly handle: string
}

/** What a Plaid token refers to: a link that was started, or the bank account that the user has shared. */
interface PlaidLinking {
  readonly userID: number
  readonly accountID?: string
}

/** Shows whether a bank account was linked before. The whole number is not stored anywhere. */
interface LinkedNumbers {
  readonly userID: number
  readonly hash: string
}

/** Two small deposits. The user enters their amounts to verify a linked bank account. */
interface TrialDeposits {
  readonly userID: number
  readonly cents: readonly [number, number]
  /** How often the user has entered wrong amounts. */
  readonly failures: number
}

export class Records {
  readonly users = new Map<number, UserRecord>()
  readonly credentials = new Map<number, Credential>()
  readonly identityCards = new Map<number, IdentityCard>()
  /** The levels of users who have got beyond their first one. `levels` in `contract/terms.ts` has the limits. */
  readonly levels = new Map<number, number>()
  /** The documents that wait for the reviewer, by user id. */
  readonly sentDocuments = new Map<number, Readonly<Partial<Record<DocumentKind, SentDocument>>>>()
  readonly accounts = new Map<number, AccountRecord>()
  readonly transactions = new Transactions()
  readonly ledger = new Ledger()
  readonly invitations: Invitation[] = []
  /** By token. Each token is valid for one step. */
  readonly plaidLinkings = new Map<string, PlaidLinking>()
  /** By the id of the bank or paycard. Those of removed ones stay. */
  readonly linkedNumbers = new Map<number, LinkedNumbers>()
  /** By the bank's id. */
  readonly trialDeposits = new Map<number, TrialDeposits>()
  /** The employer whose paycard the user has requested last, by user id. */
  readonly payCardRequests = new Map<number, string>()
  /** Transfers that wait for their receiver, by MTCN. */
  readonly westernUnionTransfers = new Map<string, WesternUnionTransfer>()
  /** The companies in the United States that a user has saved, by user id. */
  readonly savedBillers = new Map<number, readonly USVendor[]>()
  /** The name of a business or an organization on its statements, by user id. */
  readonly reportNames = new Map<number, string>()
  readonly pinHashes = new Map<number, string>()
  readonly formerHandles = new Set<FormerHandle>()
  readonly chats = new Chats()
  readonly emailLinks = new EmailLinks()
  readonly mailLimit = new HourlyLimit()
  readonly textLimit = new HourlyLimit()
  readonly sentCodes = new SentCodes()
  readonly signUpClaims = new SignUpClaims()
  readonly tickets = new Tickets()
  readonly oauthClients = new Map<string, OAuthClient>()
  readonly #usedHandles = new Set<string>()
  #lastID = 1000

  newID() {
    this.#lastID += 1
    return this.#lastID
  }

  changeUser(userID: number, changes: Partial<UserRecord>) {
    const user = this.users.get(userID)
    if (!user) throw new Error(`There is no user ${userID}.`)
    const changed = { ...user, ...changes }
    this.users.set(userID, changed)
    return changed
  }

  /** Remembers that the user has used somebody else's address or number. */
  rememberHandle(userID: number, handle: string) {
    this.#usedHandles.add(`${userID} ${handle}`)
  }

  hasUsedHandle(userID: number, handle: string) {
    return this.#usedHandles.has(`${userID} ${handle}`)
  }

  accountsOf(userID: number) {
    return [...this.accounts.values()].filter((account) => account.userID === userID)
  }

  /** One account after the other, not by date. */
  transactionsOf(userID: number) {
    return this.accountsOf(userID).flatMap(({ accountID }) => this.transactions.ofAccount(accountID))
  }
}
