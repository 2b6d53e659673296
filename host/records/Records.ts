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

/** What the host keeps of a user; accounts and money are looked up when the record is shown. */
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

/** What proves who someone is; never part of an answer. */
export interface Credential {
  readonly passwordHash: string
  /** Of temporary passwords sent shortly before: their mails may come later, and anybody can ask for a new one. */
  readonly earlierHashes?: readonly string[]
  /** When a temporary password ends. */
  readonly temporaryUntil?: number
  /** A pre-created account that its owner has not taken over yet. */
  readonly needsOnboarding?: boolean
  /** Moments of wrong passwords since the last right one. */
  readonly failures: readonly number[]
  /** The end of the social security number, which someone must know to take over a pre-created account. */
  readonly last4SSN?: string
  readonly ssnFailures?: number
}

/** The document with which someone proved who they are. */
interface IdentityCard {
  readonly type: string
  readonly number: string
  /** A day, "2031-08-31"; empty where the document is good for ever. */
  readonly expires: string
}

export type DocumentKind = 'identificationCards' | 'signatures' | 'verificationPhotos'

/** What someone has sent to prove who they are. */
export interface SentDocument {
  readonly card?: IdentityCard
  /** As data addresses. */
  readonly pictures: readonly string[]
}

/** Another application that may ask users for permission to act for them. */
export interface OAuthClient {
  readonly id: string
  readonly displayName: string
  readonly domainURI: string
  /** The only addresses to which a user is sent back. */
  readonly redirectURIs: readonly string[]
}

/** A proved address or number that was changed for one yet to be proved, which may be mistyped: it still signs in. */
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

/** What a token of Plaid's stands for: a linking that began, or the account that it has led to. */
interface PlaidLinking {
  readonly userID: number
  readonly accountID?: string
}

/** Tells whether an account was linked before: its whole number is kept nowhere. */
interface LinkedNumbers {
  readonly userID: number
  readonly hash: string
}

/** What proves that a linked bank account is the user's own. */
interface TrialDeposits {
  readonly userID: number
  readonly cents: readonly [number, number]
  /** Wrong amounts so far. */
  readonly failures: number
}

export class Records {
  readonly users = new Map<number, UserRecord>()
  readonly credentials = new Map<number, Credential>()
  readonly identityCards = new Map<number, IdentityCard>()
  /** Of those who have come further than others; `levels` of the contract tells what that lets them move. */
  readonly levels = new Map<number, number>()
  /** What waits for the reviewer, by the user's id. */
  readonly sentDocuments = new Map<number, Readonly<Partial<Record<DocumentKind, SentDocument>>>>()
  readonly accounts = new Map<number, AccountRecord>()
  readonly transactions = new Transactions()
  readonly ledger = new Ledger()
  readonly invitations: Invitation[] = []
  /** By token; each is good for one step. */
  readonly plaidLinkings = new Map<string, PlaidLinking>()
  /** By the id of the bank or paycard; those of removed ones stay. */
  readonly linkedNumbers = new Map<number, LinkedNumbers>()
  /** By the bank's id. */
  readonly trialDeposits = new Map<number, TrialDeposits>()
  /** The employer whose paycard a user has asked for last. */
  readonly payCardRequests = new Map<number, string>()
  /** By MTCN; whoever takes the money ends it. */
  readonly westernUnionTransfers = new Map<string, WesternUnionTransfer>()
  /** The companies in the United States that a user has saved, by the user's id. */
  readonly savedBillers = new Map<number, readonly USVendor[]>()
  /** How statements name a business or an organization, by its user's id. */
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

  /** Keeps by which address or number a user has named somebody else. */
  rememberHandle(userID: number, handle: string) {
    this.#usedHandles.add(`${userID} ${handle}`)
  }

  hasUsedHandle(userID: number, handle: string) {
    return this.#usedHandles.has(`${userID} ${handle}`)
  }

  accountsOf(userID: number) {
    return [...this.accounts.values()].filter((account) => account.userID === userID)
  }

  /** Account by account. */
  transactionsOf(userID: number) {
    return this.accountsOf(userID).flatMap(({ accountID }) => this.transactions.ofAccount(accountID))
  }
}
