/** The keys of `persistentStorage`. A browser stores them here, a phone app in the phone's own storage. */
export type StorageKey =
  /** Set once the user has left the splash page or signed in. */
  | 'splash.skip'
  /** How the user last signed in. */
  | `presumed.handle.${'type' | 'email' | 'phone' | 'phoneCountryCallingCode'}`
  /** The id of the user who turned biometric sign-in on. */
  | 'biometric.active.user'
  /** The phone's fingerprints or faces have changed since then. */
  | 'biometric.dirty'
  | 'plaid.linktoken'
  | 'plaid.openOauth'
  /** The page to return to after linking a bank. Set while the user signs in on the bank's own page. */
  | 'plaid.pageAfter'
  | 'oauth_state_id'
  /** The user's chat messages that the host has not confirmed yet. A browser has them in `chat.unsent`. */
  | `chat.unsent.${number}`
  | `skip.document.verification.modal.${number}`
  | `sms.verify.ask.${number}`

/** The keys that a phone app also stores in the browser's storage. */
type BrowserKey =
  | 'csrf-token'
  | 'deviceId'
  /** When the user was last active in any tab. */
  | 'last.activity'
  /** Whether this user wants notifications on this phone. */
  | `push.${number}`
  /** What the user has typed for a new account. */
  | `presumed.next.account.${'name' | 'type'}`
  | 'SIGN_OUT_PENDING'

type TabKey =
  /** The user and the account that the screens showed last. */
  | 'shown.account'
  /** How far the page was scrolled when it was last left or hidden. */
  | 'left.place'
  /** Set if the page was reloaded because one of its files no longer exists. */
  | 'reloaded-for-page'
  /** The user's chat messages that the host has not confirmed yet. */
  | 'chat.unsent'

/**
 * One of the browser's storages. It throws an error if it is blocked or full. Values that it doesn't store are kept in
 * memory until the page is closed.
 */
const storageOf = <Key extends string>(name: 'localStorage' | 'sessionStorage') => {
  const unkept = new Map<Key, string>()
  const use = <Value>(action: (storage: Storage) => Value) => {
    try {
      return action(globalThis[name])
    } catch {
      return undefined
    }
  }
  const remove = (key: Key) => {
    unkept.delete(key)
    use((storage) => storage.removeItem(key))
  }
  return {
    get: (key: Key) => use((storage) => storage.getItem(key)) ?? unkept.get(key) ?? null,
    /** Returns whether the value was really stored, not only kept in memory. */
    set: (key: Key, value: string) => {
      const isKept = use((storage) => {
        storage.setItem(key, value)
        return true
      })
      if (isKept) unkept.delete(key)
      else {
        // Otherwise an old value could come back, here or in another tab.
        remove(key)
        unkept.set(key, value)
      }
      return isKept === true
    },
    remove,
    clear: () => {
      unkept.clear()
      use((storage) => storage.clear())
    },
  }
}

/** Survives a restart. All tabs share it. */
export const browserStorage = storageOf<StorageKey | BrowserKey>('localStorage')
/** Survives a reload of this tab. */
export const tabStorage = storageOf<TabKey>('sessionStorage')
