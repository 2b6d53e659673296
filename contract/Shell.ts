/**
 * What a phone app offers to the client that it shows. The app sets the page global `shell` before the client's
 * script runs; in a browser there is none. Each `on...` returns the function that removes the listener.
 */
export interface Shell {
  readonly platform: 'android' | 'ios'
  /** Settled when the phone's services can be used. */
  readonly ready: Promise<void>
  /** Such as "iPhone12,8"; absent when the phone does not tell. */
  readonly deviceModel?: string
  /** Stays the same as long as the app is installed. */
  deviceId(): Promise<string>
  readonly app: ShellApp
  /** The phone's own sound of a pressed key; silent when the user has switched it off. */
  playClick?(): void
  readonly keyboard: ShellKeyboard
  readonly storage: ShellStorage
  /** The keychain or keystore. `open` fails with "not secure" on a phone without a screen lock. */
  readonly secureStorage: ShellStorage & { open(namespace: string): Promise<void> }
  readonly biometrics: ShellBiometrics
  readonly contacts: ShellContacts
  readonly camera: ShellPictures
  readonly photoLibrary: ShellPictures
  readonly location: ShellLocation
  readonly push: ShellPush
  /**
   * Keeps the file and opens it in an app of the user's choice. When none can open it, the error has
   * `noAppToOpenWith` set.
   */
  openFile(file: File): Promise<void>
  /**
   * iOS only: the phone's own list of choices. Gives the index of the chosen button, null when the user cancelled. On a
   * tablet the list points at `position`, in px.
   */
  showActionSheet?(options: {
    readonly title: string
    readonly buttons: readonly string[]
    readonly cancelLabel: string
    readonly position: readonly [x: number, y: number]
  }): Promise<number | null>
  /** Prints the page that is shown. */
  print(): Promise<void>
  /**
   * Shows pages of others in a browser inside the app, with nothing but a button to close it. A bank's own sign-in, to
   * which Plaid opens a window, belongs in the phone's own browser instead: many banks refuse one inside an app.
   */
  openBrowser(url: string, options: { readonly closeLabel: string }): ShellBrowser
  /** iOS only: takes the cookies of the address's answer into the web view, which does not keep them by itself. */
  loadCookies?(url: string): Promise<void>
}

interface ShellApp {
  minimise(): void
  hideSplashScreen(): void
  onBackButton(listener: () => void): () => void
  onPause(listener: () => void): () => void
  onResume(listener: () => void): () => void
  /** Links from outside that open the app: the path with its query. The link that started the app comes too. */
  onLink(listener: (path: string) => void): () => void
  /** Opens the app's page in the phone's settings, where a refused permission can be given. */
  openSettings(): void
}

interface ShellKeyboard {
  readonly isVisible: boolean
  /** Without effect while the keyboard is on its way up. */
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

/** The fingerprint or face sensor. */
interface ShellBiometrics {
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

/** Something that the phone's user may keep from the app. */
interface Permitted {
  permission(): Promise<ShellPermission>
  /** Lets the phone ask the user, and gives what was answered. */
  requestPermission(): Promise<ShellPermission>
}

/** The phone's address book. */
interface ShellContacts extends Permitted {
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

/** The camera, or the pictures that the phone has kept. */
export interface ShellPictures extends Permitted {
  /** Gives a JPEG that is no longer than `maxSide` px on a side; null when the user left without one. */
  pick(options: { readonly maxSide: number; readonly quality: number }): Promise<Blob | null>
}

/** Positions themselves come from the page's own `navigator.geolocation`. */
interface ShellLocation extends Permitted {
  /** Whether the phone finds positions at all. */
  isServiceOn(): Promise<boolean>
  /** Opens the phone's settings for all apps, where that service is switched on. */
  openServiceSettings(): void
}

interface ShellPush {
  /**
   * Lets notifications with sound reach this phone; on iOS the phone asks the user first. Null when the phone's
   * settings keep them from the app.
   */
  register(options: {
    /** What the push service knows the app by. */
    readonly appId: string
    readonly iconColor: string
  }): Promise<PushCredentials | null>
  /** Notifications that arrive while the app runs, with the number that the app's icon shows. */
  onNotification(listener: (notification: { readonly count?: number }) => void): () => void
}

/** The address of a phone at its push service. */
export interface PushCredentials {
  readonly platform: string
  readonly token: string
}

interface ShellBrowser {
  /** Gives the address of each page that has loaded. */
  onLoad(listener: (url: string) => void): () => void
  /** The user closed it. */
  onClose(listener: () => void): () => void
  /** Runs a script file in the page; settled when it has run. */
  runScript(url: string): Promise<void>
  close(): void
}
