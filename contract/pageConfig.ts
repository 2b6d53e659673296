import type { AppId, EditionName } from '../editions/editions.ts'

/** The configuration that the page of an edition carries; it is there before the client's script runs. */
export interface PageConfig {
  /** The ids of the live session for which the host wrote the page; 0 when nobody is signed in. */
  readonly accountID: number
  readonly userID: number
  readonly apiKeys: { readonly google: { readonly geocode: string } }
  readonly localesSupported: readonly string[]
  /** Replaces the API host's address everywhere. */
  readonly clientOverrides?: { readonly url?: string }
  /** The languages that the page's own request asked for. */
  readonly request?: { readonly locales?: readonly string[] }
  /** The browser's preferred languages; written at start-up. */
  readonly navigator?: { readonly locales: readonly string[] }
  readonly config: ClientConfig
}

export interface ClientConfig {
  /** Twilio's region, such as "us1", where Twilio carries the conversations; empty where the API host does. */
  readonly chat: { readonly region: string }
  readonly countryGuess?: string
  readonly env: 'development' | 'staging' | 'production'
  readonly location: {
    /** The API host: scheme and host, without a trailing slash. */
    readonly url: string
    /** The base path of the routes on the web. */
    readonly basePath?: string
  }
  /** Whose pages end an identity check in a browser window; empty for the API host's own. */
  readonly identityOrigin: string
  /** The addresses of the how-to films, in the order in which the help page lists them. */
  readonly helpVideos: readonly string[]
  readonly navigator?: { readonly countryCode?: string }
  /** The address of the map's script; without one, places are chosen from their list. */
  readonly maps: { readonly script: string }
  readonly metadata: EditionMetadata
  /** The push service; without an `appId` the client offers no notifications. */
  readonly oneSignal: { readonly appId: string }
  /** The address of Plaid's script; without one, banks are linked by their numbers. */
  readonly plaid: { readonly script: string }
  readonly release: string
  /** Answers people whose account is under review, in all editions. */
  readonly reviewEmail: string
  readonly sentry: {
    readonly disabled?: boolean
    /** "sentry.io" when it is not named. */
    readonly host?: string
    readonly projectId?: string
    readonly publicKey?: string
  }
  readonly userAgent: string
  readonly version: string
  readonly webworkers?: { readonly disabled?: boolean }
}

/** What makes an edition: its identity, switches, colours and brand texts. */
export interface EditionMetadata {
  readonly appId: AppId
  /** Short lower-case name, as in "obrin". */
  readonly appName: EditionName
  readonly appDisplayName: string
  /** Namespace of the device's secure storage. */
  readonly orgName: string
  /** Where people may live who sign up. */
  readonly appCountries: readonly string[]
  /** What the dashboard shows first to a user who has no currency yet. */
  readonly defaultCurrency: string
  /** New accounts wait until somebody has looked at the user's ID, signature and photo. */
  readonly accountRequiresAdminApproval: boolean
  /** Others open the accounts, and people take theirs over instead of signing up. */
  readonly accountsOpenedBy?: 'employer' | 'lawFirm'
  /** People in the United States can ask for a card. */
  readonly canHaveDebitCard: boolean
  /** People can write to each other. */
  readonly canHaveChat?: boolean
  /** Home is the user's legal case, under the logo of the law firm. */
  readonly hasLegalCases?: boolean
  /** One account, whose money comes and goes as cash: no linked banks, conversions or further accounts. */
  readonly hasOnlyCash?: boolean
  /** Countries have the names by which cash partners know them. */
  readonly hasPartnerCountries?: boolean
  /** People call customer support, which has a line for each mobile carrier, instead of writing tickets. */
  readonly isHelpedByPhone?: boolean
  /** From `obrinCodeAmount` on, a transfer waits for a code that is sent to its sender. */
  readonly largeTransfersNeedCode?: boolean
  /** At the sign-up the e-mail address is proved before the mobile number. */
  readonly verifiesEmailFirst?: boolean
  /** No menu, help page or splash page speaks of bills. */
  readonly disablePayBills?: boolean
  /** Philippine pesos come and go as cash, through Western Union. */
  readonly allowPHPDepositAndWithdraw?: boolean
  /** Others keep the profiles: people can neither change theirs nor close their account. */
  readonly disableProfileEditing?: boolean
  /** Receipts and statements name Tolvana USA beside the edition's own firm, which has its licence from there. */
  readonly isTolvanaLicensee?: boolean
  /** The currencies that nobody is offered. */
  readonly disabledCurrency: readonly string[]
  readonly themes: { readonly light: EditionTheme }
  readonly appSettings: AppSettings
}

/** Theme options in the toolkit's older format, as phone builds in the field carry them. */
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
  /** The set's companion colour. */
  readonly secondary?: string
}

/** Brand texts and contacts by upper-case key, with variants by language such as `ES_SUPPORT_EMAIL`. */
export type AppSettings = Readonly<Record<string, string>>
