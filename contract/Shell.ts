/**
 * What a phone app offers to the client that it shows. The app sets the page global `shell` before the client's
 * script runs; in a browser there is none.
 */
export interface Shell {
  readonly platform: 'android' | 'ios'
  /** Settled when the phone's services can be used. */
  readonly ready: Promise<void>
  readonly app: ShellApp
  /** The phone's own sound of a pressed key; silent when the user has switched it off. */
  playClick?(): void
  readonly keyboard: ShellKeyboard
  readonly storage: ShellStorage
  /** The keychain or keystore. `open` fails with "not secure" on a phone without a screen lock. */
  readonly secureStorage: ShellStorage & { open(namespace: string): Promise<void> }
  /** Such as "iPhone12,8"; absent when the phone does not tell. */
  readonly deviceModel?: string
  readonly biometrics: ShellBiometrics
  readonly contacts: ShellContacts
}

/** The fingerprint or face sensor. */
export interface ShellBiometrics {
  /**
   * What the phone has; null without a sensor. `isEnrolled` tells whether it knows a finger or face. Fails when the
   * phone can't say.
   */
  sensor(): Promise<{ readonly kind: 'touch' | 'face'; readonly isEnrolled: boolean } | null>
  /** Whether fingers or faces were added or removed since the credentials were stored. Android says false. */
  hasChanged(): Promise<boolean>
  /** Shows the phone's own prompt: true once the user is recognised, false when it was dismissed or failed. */
  verify(prompt: {
    readonly title: string
    readonly message: string
    readonly locale: string
  }): Promise<boolean>
  /** iOS only: an entry of the keychain that opens with finger or face. */
  readonly credentials: {
    set(name: string, value: unknown): Promise<void>
    /** Asks the user with `message`; null without an entry or when the prompt was dismissed. */
    get(name: string, message: string): Promise<unknown>
    remove(name: string): Promise<void>
  }
}

/** "denied" can only be lifted in the phone's settings; "restricted" not even there. */
export type ShellPermission = 'granted' | 'denied' | 'restricted' | 'notDetermined'

/** The phone's address book. */
export interface ShellContacts {
  permission(): Promise<ShellPermission>
  /** Lets the phone ask the user, and gives what was answered. */
  requestPermission(): Promise<ShellPermission>
  /**
   * Reports everybody who has a name, e-mail address or number with the text, in the order of names; an empty text
   * matches all. Settled at the end, or once the signal ends the reading.
   */
  read(options: {
    readonly text: string
    readonly signal: AbortSignal
    readonly onContact: (contact: DeviceContact) => void
  }): Promise<void>
}

export interface DeviceContact {
  readonly id: string
  readonly displayName?: string | null
  readonly name?: { readonly formatted?: string | null } | null
  readonly emails?: readonly { readonly value: string }[] | null
  readonly phoneNumbers?: readonly { readonly value: string }[] | null
  /** Addresses that the page can load. */
  readonly photos?: readonly { readonly value: string }[] | null
}

/** Each listener returns the function that removes it. */
export interface ShellApp {
  minimise(): void
  hideSplashScreen(): void
  onBackButton(listener: () => void): () => void
  onPause(listener: () => void): () => void
  onResume(listener: () => void): () => void
  /** Links from outside that open the app: the path with its query. */
  onLink(listener: (path: string) => void): () => void
  /** Opens the app's page in the phone's settings, where a refused permission can be given. */
  openSettings(): void
}

export interface ShellKeyboard {
  hide(): void
  /** Gives the height in px that the keyboard covers, 0 once it is hidden. */
  onHeight(listener: (height: number) => void): () => void
}

/** Keeps each value with its JSON type. A missing key gives null; a value that cannot be read back is an error. */
export interface ShellStorage {
  get(key: string): Promise<unknown>
  set(key: string, value: unknown): Promise<void>
  remove(key: string): Promise<void>
  keys(): Promise<string[]>
  clear(): Promise<void>
}
