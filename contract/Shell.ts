/**
 * What a phone app offers to the client that runs inside it. The app sets the global `shell` before the client's script
 * runs. In a browser it is undefined. Each `on...` method returns a function that removes the listener.
 */
export interface Shell {
  readonly platform: 'android' | 'ios'
  /** Resolves when the phone's services can be used. */
  readonly ready: Promise<void>
  /** Such as "iPhone12,8". Missing if the phone does not report its model. */
  readonly deviceModel?: string
  /** Stays the same as long as the app is installed. */
  deviceId(): Promise<string>
  readonly app: ShellApp
  /** Plays the phone's key sound. Silent if the user has switched key sounds off. */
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
   * Saves the file and opens it in an app that the user chooses. If no app can open it, the error has `noAppToOpenWith`
   * set.
   */
  openFile(file: File): Promise<void>
  /**
   * iOS only: shows the phone's own list of choices. Returns the index of the chosen button, or null if the user
   * cancels. On a tablet the list points at `position`, in px.
   */
  showActionSheet?(options: {
    readonly title: string
    readonly buttons: readonly string[]
    readonly cancelLabel: string
    readonly position: readonly [x: number, y: number]
  }): Promise<number | null>
  /** Prints the current page. */
  print(): Promise<void>
  /**
   * Opens another site in a browser inside the app, which has only a Close button. This is not for the window that
   * Plaid opens for a bank's sign-in: many banks refuse to sign users in inside an app, so that window belongs in the
   * phone's own browser.
   */
  openBrowser(url: string, options: { readonly closeLabel: string }): ShellBrowser
  /**
   * iOS only: requests the URL and stores the cookies of the answer in the web view, which doesn't do this by itself.
   */
  loadCookies?(url: string): Promise<void>
}

interface ShellApp {
  minimise(): void
  hideSplashScreen(): void
  onBackButton(listener: () => void): () => void
  onPause(listener: () => void): () => void
  onResume(listener: () => void): () => void
  /** Called with the path and query of each link that opens the app, including the link that started it. */
  onLink(listener: (path: string) => void): () => void
  /** Opens the app's page in the phone's settings, where the user can grant a refused permission. */
  openSettings(): void
}

interface ShellKeyboard {
  readonly isVisible: boolean
  /** Has no effect while the keyboard is still opening. */
  hide(): void
  /** Called with the height that the keyboard covers, in px; 0 once it is hidden. */
  onHeight(listener: (height: number) => void): () => void
}

/** Stores JSON values. `get` returns null for a missing key, and fails if the stored value can't be read. */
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
   * The phone's sensor, or null if it has none. `isEnrolled` says whether a finger or face is registered on the phone.
   * Fails if the phone can't say.
   */
  sensor(): Promise<{ readonly kind: 'touch' | 'face'; readonly isEnrolled: boolean } | null>
  /** Whether fingers or faces were added or removed since the credentials were stored. Always false on Android. */
  hasChanged(): Promise<boolean>
  /** Shows the phone's own prompt. Returns true if it recognises the user, false if it fails or the user closes it. */
  verify(prompt: {
    readonly title: string
    readonly message: string
    readonly locale: string
  }): Promise<boolean>
  /** iOS only: keychain entries that the user unlocks with a finger or face. */
  readonly credentials: {
    set(name: string, value: unknown): Promise<void>
    /** Shows the prompt with `message`. Returns null if there is no entry or the user closes the prompt. */
    get(name: string, message: string): Promise<unknown>
    remove(name: string): Promise<void>
  }
}

/** The user can change "denied" only in the phone's settings, and "restricted" not at all. */
export type ShellPermission = 'granted' | 'denied' | 'restricted' | 'notDetermined'

/** A service of the phone that the app can use only with the user's permission. */
interface Permitted {
  permission(): Promise<ShellPermission>
  /** Has the phone ask the user, and returns the answer. */
  requestPermission(): Promise<ShellPermission>
}

/** The phone's address book. */
interface ShellContacts extends Permitted {
  /**
   * Calls `onContact` for each contact whose name, e-mail address or number contains `text`, sorted by name. An empty
   * text matches all contacts. Resolves after the last contact, or when `signal` stops the reading.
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
  /** URLs that the page can load. */
  readonly photos?: readonly { readonly value: string }[] | null
}

/** The camera or the phone's photo library. */
export interface ShellPictures extends Permitted {
  /** Returns a JPEG whose longer side has at most `maxSide` px, or null if the user leaves without a picture. */
  pick(options: { readonly maxSide: number; readonly quality: number }): Promise<Blob | null>
}

/** Only the permission and the settings. The position comes from the page's own `navigator.geolocation`. */
interface ShellLocation extends Permitted {
  /** Whether the phone's location service is on. */
  isServiceOn(): Promise<boolean>
  /** Opens the phone's settings, where the user can turn the location service on for all apps. */
  openServiceSettings(): void
}

interface ShellPush {
  /**
   * Turns on notifications with sound for this phone. On iOS the phone asks the user first. Returns null if the phone's
   * settings forbid notifications.
   */
  register(options: {
    /** The app's id at the push service. */
    readonly appId: string
    readonly iconColor: string
  }): Promise<PushCredentials | null>
  /** Called for each notification that arrives while the app runs. `count` is the number on the app's icon. */
  onNotification(listener: (notification: { readonly count?: number }) => void): () => void
}

/** Identifies a phone at its push service. */
export interface PushCredentials {
  readonly platform: string
  readonly token: string
}

interface ShellBrowser {
  /** Called with the URL of each page that has loaded. */
  onLoad(listener: (url: string) => void): () => void
  /** Called when the browser is closed. */
  onClose(listener: () => void): () => void
  /** Runs a script file in the page. Resolves when the script has run. */
  runScript(url: string): Promise<void>
  close(): void
}
