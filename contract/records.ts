import type { ValidatedError } from './ValidatedError'

/**
 * The records that client and API host exchange. A record with an `id` is kept once in the client's cache,
 * under its type name and id.
 */

export interface User {
  readonly __typename: 'User'
  readonly id: number
  /** Always equal to `id`. */
  readonly userID: number
  readonly publicID: string
  readonly appID: number
  readonly orgId: number
  /** `USER_TYPE` */
  readonly userTypeID: number
  /** Legal first, middle and last name. */
  readonly name: readonly string[]
  readonly accounts: readonly UserAccount[]
  readonly activeAccount: UserAccount
  readonly address: UserAddress
  readonly archivedTransactions?: readonly AccountTransaction[]
  readonly auth: UserAuth
  readonly banks?: readonly UserBank[]
  readonly payCards?: readonly UserBank[]
  readonly created: string
  readonly currency: string
  readonly documents: UserDocuments
  readonly isAdmin: boolean
  readonly isArchived: boolean
  /** Known to the client alone: the dashboard has dealt with a pre-verified profile. */
  readonly isPreverifiedSkipped: boolean
  readonly kyc: UserKYC
  readonly lawData: LawData | null
  readonly localesPreferred: readonly string[]
  readonly needsPasswordUpdate: boolean
  readonly notificationSettings?: readonly NotificationSetting[]
  readonly ofacLocked: boolean
  readonly profiles: UserProfiles
  readonly userApproved: boolean
}

export interface UserAccount {
  readonly __typename: 'UserAccount'
  readonly id: number
  /** Always equal to `id`. */
  readonly accountID: number
  readonly userID: number
  readonly accountName: string
  /** Masked, as in "•••••0000". */
  readonly accountNum: string
  /** `ACCOUNT_STATUS` */
  readonly accountStatusID: number
  /** `SUB_ACCOUNT_TYPE` */
  readonly accountTypeID: number
  readonly exAccountID: number
  readonly isDebit: boolean
  readonly kycStatusInt: number
  readonly kycUrl: string
  readonly balances: readonly AccountBalance[]
  readonly transactions: readonly AccountTransaction[]
  /** Cursors of the next older page of each list, 0 when there is none; known to the client alone. */
  readonly lastUpdateDateCompleteMoneyIn: number
  readonly lastUpdateDateCompleteMoneyOut: number
  readonly lastUpdateDateInitiatedMoneyIn: number
  readonly lastUpdateDateInitiatedMoneyOut: number
  readonly lastUpdateDatePendingMoneyIn: number
  readonly lastUpdateDatePendingMoneyOut: number
}

/** Amounts are in units of the currency: 12.5 is 12.50. */
export interface AccountBalance {
  readonly __typename: 'AccountBalance'
  /** `accountID` + ":" + `currencyCode` */
  readonly id: string
  readonly accountID: number
  readonly currencyCode: string
  /** What can be spent. */
  readonly available: number
  readonly currentBal: number
}

export interface AccountTransaction {
  readonly __typename: 'AccountTransaction'
  /** Always equal to `transID`. */
  readonly id: number
  readonly transID: number
  readonly accountID: number
  readonly userID: number
  /** From the owning account's side: money out is negative and includes the fee. */
  readonly amount: number
  /** A charge is negative. */
  readonly fee: number
  readonly currencyCode: string
  /** `TRANS_STATE` */
  readonly transStateID: number
  /** `TRANS_TYPE` */
  readonly transTypeID: number
  /** `TRANS_SUB_TYPE` */
  readonly transSubTypeID: number | null
  /** `PARTNER_TYPE` */
  readonly partnerTypeID: number | null
  /** The other side: a user id, account id, currency code, bank id or employer, by type. */
  readonly partnerReference: string | null
  readonly partnerResponseMessage: string | null
  readonly partnerResponseCodeID: string | null
  readonly ratio: number | null
  readonly partnerTransactionID: number | null
  readonly partnerTransactionStateID: string | null
  readonly inpamexNoRemittance: number | null
  readonly description: string
  readonly rejectionMessage: string | null
  readonly transactionUser: TransactionUser | null
  readonly transactionLocation: TransactionLocation | null
  /** Milliseconds; unique within an account. Lists show the largest first. */
  readonly sortDate: number
  readonly createDate: number
  readonly updateDate: number
  /** 0 or 1, never a flag: lists keep only what holds the number 0. */
  readonly archived: number
}

export interface TransactionUser {
  readonly __typename: 'UserPublic'
  readonly id: number
  /** The edition in which this user holds an account. */
  readonly appID: number
  readonly name: readonly string[]
  readonly profiles: UserProfiles
}

export interface TransactionLocation {
  readonly __typename: 'TransactionLocation'
  readonly addressFull: string
  readonly name: string
  readonly phone: string
}

/** A linked bank account, or an employer's pay card. */
export interface UserBank {
  readonly __typename: 'UserBank'
  readonly id: number
  readonly userBankID: number
  readonly userID: number
  readonly accountNumber: string
  readonly routingNum: string
  readonly customerName: string
  /** 1 checking, 2 savings, 3 pay card */
  readonly accountType: number
  readonly accountStatus: number
}

export interface NotificationSetting {
  readonly __typename: 'NotificationSetting'
  /** Equal to `notificationTypeID`. */
  readonly id: number
  readonly notificationTypeID: number
  readonly isActive: boolean
  readonly method: string
}

export interface UserAddress {
  readonly __typename: 'UserAddress'
  readonly countryCode: string
  readonly line1: string
  readonly line2: string
  readonly locality: string
  readonly postcode: string
  readonly region: string
}

export interface UserAuth {
  readonly __typename: 'UserAuth'
  readonly pin: UserPin
  /** The last three are known to the client alone. */
  readonly attemptsRemaining: number
  readonly locked: boolean
  readonly biometric: UserBiometric
}

export interface UserPin {
  readonly __typename: 'UserPin'
  /** A PIN exists. */
  readonly created: boolean
  /** The PIN lock is on. */
  readonly status: boolean
}

export interface UserBiometric {
  readonly __typename: 'UserBiometric'
  readonly active: boolean
  readonly method: 'touch' | 'face' | null
}

export interface UserKYC {
  readonly __typename: 'UserKYC'
  readonly cityOfBirth: string
  readonly countryOfBirth: string
  readonly dateOfBirth: string | null
  readonly employerName: string
  readonly gender: string
  readonly idScan: UserKYCIDScan
  readonly motherMaidenName: string
  readonly nationality: string
  readonly natureOfWork: string
  readonly occupation: string
  readonly permanentAddress: UserPermanentAddress
  readonly sourceOfFunds: number
  readonly ssn: string
  readonly stateOfBirth: string
  readonly workPositionLevel: number
}

export interface UserKYCIDScan {
  readonly __typename: 'UserKYCIDScan'
  readonly status: number
  readonly token: string
  readonly url: string
}

export interface UserPermanentAddress {
  readonly __typename: 'UserPermanentAddress'
  readonly countryCode: string
  readonly line1: string
  readonly line2: string
  readonly locality: string
  readonly postcode: string
  readonly regionCode: string
}

export interface UserDocuments {
  readonly __typename: 'UserDocuments'
  /** The user's id. */
  readonly id: number
  readonly documentsUploaded: boolean
  readonly identificationCards: readonly unknown[]
  readonly signatures: readonly unknown[]
  readonly verificationPhotos: readonly unknown[]
}

export interface UserProfiles {
  readonly __typename: 'UserProfiles'
  readonly local: LocalProfile
}

export interface LocalProfile {
  readonly __typename: 'LocalProfile'
  readonly email: EmailProfile
  readonly phone: PhoneProfile
  readonly photos: { readonly __typename: 'PhotoProfile'; readonly jpeg: string }
}

export interface EmailProfile {
  readonly __typename: 'EmailProfile'
  readonly value: string
  readonly verified: boolean
  readonly preverified: boolean
}

export interface PhoneProfile {
  readonly __typename: 'PhoneProfile'
  /** The whole number with its calling code. */
  readonly value: string
  /** The national number. */
  readonly number: string
  readonly countryCode: string
  readonly countryCallingCode: string
  readonly verified: boolean
  readonly preverified: boolean
}

/** The legal case of a user of the legal-services edition. */
export interface LawData {
  readonly __typename: 'LawData'
  readonly caseName: string
  readonly exCaseID: string
  readonly firmName: string
  readonly firmID: number
  readonly settlementAmount: number
}

/** Which handles an edition already knows; null where one is free. */
export interface CredentialsTaken {
  readonly error: ValidatedError | null
  readonly result: { readonly email: string | null; readonly phone: string | null } | null
}
