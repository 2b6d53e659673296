import type { AppId, EditionName } from '../editions/editions.ts'

/** The configuration that an edition's page contains. It is set before the client's script runs. */
export interface PageConfig {
  /** From the session for which the host wrote the page. 0 if nobody is signed in. */
  readonly accountID: number
  readonly userID: number
  readonly apiKeys: { readonly google: { readonly geocode: string } }
  readonly localesSupported: readonly string[]
  /** `url` replaces the API host's address everywhere. */
  readonly clientOverrides?: { readonly url?: string }
  /** The languages that the browser asked for when it requested the page. */
  readonly request?: { readonly locales?: readonly string[] }
  /** The browser's preferred languages; written at start-up. */
  readonly navigator?: { readonly locales: readonly string[] }
  readonly config: ClientConfig
}

export interface ClientConfig {
  /** Twilio's region, such as "us1". Empty if the API host carries the chats itself. */
  readonly chat: { readonly region: string }
  readonly countryGuess?: string
  readonly env: 'development' | 'staging' | 'production'
  readonly location: {
    /** The API host: scheme and host, without a trailing slash. */
    readonly url: string
    /** The base path of the routes on the web. */
    readonly basePath?: string
  }
  /** The origin of the page that ends an identity check. Empty if that is the API host. */
  readonly identityOrigin: string
  /** The URLs of the how-to videos, in the order of the help page. */
  readonly helpVideos: readonly string[]
  readonly navigator?: { readonly countryCode?: string }
  /** The URL of the map's script. If empty, users choose places from a list. */
  readonly maps: { readonly script: string }
  readonly metadata: EditionMetadata
  /** The push service. If `appId` is empty, the client offers no notifications. */
  readonly oneSignal: { readonly appId: string }
  /** The URL of Plaid's script. If empty, users link a bank by typing its numbers. */
  readonly plaid: { readonly script: string }
  readonly release: string
  /** The e-mail address for users whose account is under review. The same in all editions. */
  readonly reviewEmail: string
  readonly sentry: {
    readonly disabled?: boolean
    /** "sentry.io" if missing. */
    readonly host?: string
    readonly projectId?: string
    readonly publicKey?: string
  }
  readonly version: string
  /** In phone apps, a worker searches the contacts, unless it is disabled here. */
  readonly webworkers?: { readonly disabled?: boolean }
}

/** Describes an edition: its identity, switches, colours and brand texts. */
export interface EditionMetadata {
  readonly appId: AppId
  /** Short name in lower case, such as "obrin". */
  readonly appName: EditionName
  readonly appDisplayName: string
  /** Namespace of the device's secure storage. */
  readonly orgName: string
  /** The countries in which new users can live. */
  readonly appCountries: readonly string[]
  /** The currency that the dashboard shows first if the user has not chosen one. */
  readonly defaultCurrency: string
  /** New accounts wait until an administrator has checked the user's ID, signature and photo. */
  readonly accountRequiresAdminApproval: boolean
  /** Users don't sign up. An employer or a law firm opens their accounts, and they take them over. */
  readonly accountsOpenedBy?: 'employer' | 'lawFirm'
  /** Users in the United States can request a debit card. */
  readonly canHaveDebitCard: boolean
  /** Users can write to each other. */
  readonly canHaveChat?: boolean
  /** The home page shows the user's legal case, under the law firm's logo. */
  readonly hasLegalCases?: boolean
  /**
   * Users have one account, and move money in and out only as cash. They have no linked banks, conversions or further
   * accounts.
   */
  readonly hasOnlyCash?: boolean
  /** Countries have the names that cash partners use for them. */
  readonly hasPartnerCountries?: boolean
  /** Users call customer support instead of writing tickets. Each mobile carrier has its own number. */
  readonly isHelpedByPhone?: boolean
  /** To send `obrinCodeAmount` or more, the sender must enter a code that we send. */
  readonly largeTransfersNeedCode?: boolean
  /** The sign-up verifies the e-mail address before the mobile number. */
  readonly verifiesEmailFirst?: boolean
  /** Menus, help pages and the splash page don't mention bills. */
  readonly disablePayBills?: boolean
  /** Users can deposit and withdraw Philippine pesos as cash, through Western Union. */
  readonly allowPHPDepositAndWithdraw?: boolean
  /** Users can't change their name, address or photo, or close their account. Somebody else manages these. */
  readonly disableProfileEditing?: boolean
  /** The edition's company is licensed through Tolvana USA. Receipts and statements name both. */
  readonly isTolvanaLicensee?: boolean
  /** Currencies that the edition doesn't offer. */
  readonly disabledCurrency: readonly string[]
  readonly themes: { readonly light: EditionTheme }
  readonly appSettings: AppSettings
}

/** Theme options in an older format of the UI toolkit, which the phone apps in use contain. */
export interface EditionTheme {
  readonly palette: {
    readonly common?: { readonly black?: string }
    readonly primary: ColourSet
    readonly secondary: ColourSet
    readonly disabledColor?: string
  }
  readonly typography?: { readonly h6?: { readonly color?: string } }
  readonly props?: Readonly<Record<string, object>>
  readonly overrides?: Readonly<Record<string, object>>
}

export interface ColourSet {
  readonly light?: string
  readonly main: string
  readonly dark?: string
  /** A second colour for backgrounds: pale in `primary`, strong in `secondary`. */
  readonly secondary?: string
}

/** Brand texts and contacts by upper-case key. A key may have variants by language, such as `ES_SUPPORT_EMAIL`. */
export type AppSettings = Readonly<Record<string, string>>
