/** What the panel can change about the phone. The first option is the default. */
export const choices = {
  sensor: { label: 'Sensor', options: ['its own', 'none'] },
  scan: { label: 'Finger or face', options: ['accepted', 'refused'] },
  enrolled: { label: 'Fingers or faces', options: ['known', 'changed', 'none'] },
  screenLock: { label: 'Screen lock', options: ['on', 'off'] },
  answer: { label: 'When asked for access', options: ['granted', 'denied'] },
  camera: { label: 'Camera', options: ['notDetermined', 'granted', 'denied'] },
  photoLibrary: { label: 'Pictures', options: ['notDetermined', 'granted', 'denied'] },
  contacts: { label: 'Contacts', options: ['notDetermined', 'granted', 'denied'] },
  location: { label: 'Location', options: ['notDetermined', 'granted', 'denied'] },
  locationService: { label: 'Location service', options: ['on', 'off'] },
  notifications: { label: 'Notifications', options: ['on', 'off', 'error'] },
  picture: { label: 'Choosing a picture', options: ['picture', 'no picture', 'not a picture', 'error'] },
  orientation: { label: 'Camera held (EXIF)', options: ['6', '1', '3', '8'] },
  fileApp: { label: 'App for files', options: ['installed', 'missing'] },
  keyboard: { label: 'Keyboard height', options: ['280', '360', '0'] },
} as const

type Choices = typeof choices
export type Setting = keyof Choices
type Settings = { readonly [Name in Setting]: Choices[Name]['options'][number] }

/** The prefix of the phone's keys in `localStorage`, which the client uses as well. */
const prefix = 'simulatedPhone.'

export const stored = {
  get: (key: string): unknown => JSON.parse(localStorage.getItem(prefix + key) ?? 'null'),
  set: (key: string, value: unknown) => localStorage.setItem(prefix + key, JSON.stringify(value)),
  remove: (key: string) => localStorage.removeItem(prefix + key),
  keys: (start: string) =>
    Object.keys(localStorage)
      .filter((key) => key.startsWith(prefix + start))
      .map((key) => key.slice((prefix + start).length)),
}

/** The events of a phone, each with the value that its listeners get. */
interface PhoneEvents {
  readonly back: undefined
  readonly pause: undefined
  readonly resume: undefined
  readonly link: string
  readonly keyboard: number
  readonly notification: { readonly count?: number }
  /** Something that the panel shows has changed. */
  readonly change: undefined
}

const defaults = Object.fromEntries(
  Object.entries(choices).map(([name, { options }]) => [name, options[0]]),
) as Settings

/** A list of buttons that waits for the user's choice. The index null means Cancel. */
interface ActionSheet {
  readonly title: string
  readonly buttons: readonly string[]
  readonly cancelLabel: string
  readonly choose: (index: number | null) => void
}

/** The state of the simulated phone. Journeys reach it as `window.shellControls`. */
export class Phone {
  readonly platform: 'android' | 'ios'
  settings: Settings = { ...defaults, ...(stored.get('settings') as Partial<Settings> | null) }
  /** What the phone has done for the client, newest last. */
  readonly done: string[] = []
  isPanelOpen = false
  isRunning = true
  hasSplashScreen = true
  keyboardHeight = 0
  actionSheet: ActionSheet | null = null
  /** The link that started the app, until the client listens for links. */
  #firstLink: string | null = null
  readonly #listeners = new Map<string, Set<(value: never) => void>>()

  constructor(platform: 'android' | 'ios') {
    this.platform = platform
  }

  change(settings: Partial<Settings>) {
    this.settings = { ...this.settings, ...settings }
    stored.set('settings', this.settings)
    this.tell('change', undefined)
  }

  reset() {
    for (const key of stored.keys('')) stored.remove(key)
    this.change(defaults)
  }

  note(action: string) {
    this.done.push(action)
    this.tell('change', undefined)
  }

  on<Name extends keyof PhoneEvents>(name: Name, listener: (value: PhoneEvents[Name]) => void) {
    const listeners = this.#listeners.get(name) ?? new Set()
    this.#listeners.set(name, listeners.add(listener))
    if (name === 'link' && this.#firstLink !== null) {
      this.tell('link', this.#firstLink)
      this.#firstLink = null
    }
    return () => void listeners.delete(listener)
  }

  tell<Name extends keyof PhoneEvents>(name: Name, value: PhoneEvents[Name]) {
    for (const listener of this.#listeners.get(name) ?? []) {
      ;(listener as (value: PhoneEvents[Name]) => void)(value)
    }
  }

  back() {
    this.tell('back', undefined)
  }

  /** The user presses Back. On an Android phone, the first press only closes an open keyboard. */
  pressBack() {
    if (this.platform === 'android' && this.keyboardHeight > 0) this.showKeyboard(0)
    else this.back()
  }

  pause() {
    this.isRunning = false
    this.tell('pause', undefined)
    this.tell('change', undefined)
  }

  resume() {
    this.isRunning = true
    this.tell('resume', undefined)
    this.tell('change', undefined)
  }

  /** The user opens a link to the app from outside the app. */
  openLink(path: string) {
    if (!this.isRunning) this.resume()
    if (this.#listeners.get('link')?.size) this.tell('link', path)
    else this.#firstLink = path
  }

  notify(count = 1) {
    this.tell('notification', { count })
  }

  showActionSheet(options: Omit<ActionSheet, 'choose'>) {
    return new Promise<number | null>((resolve) => {
      const choose = (index: number | null) => {
        this.actionSheet = null
        this.tell('change', undefined)
        resolve(index)
      }
      this.actionSheet = { ...options, choose }
      this.tell('change', undefined)
    })
  }

  showKeyboard(height: number) {
    if (height === this.keyboardHeight) return
    this.keyboardHeight = height
    this.tell('keyboard', height)
    this.tell('change', undefined)
  }
}
