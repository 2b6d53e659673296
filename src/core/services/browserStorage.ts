/** What `persistentStorage` keeps: in a browser here, in the phone shell in the phone's own storage. */
export type StorageKey =
  /** The splash page was passed. */
  | 'splash.skip'
  /** How the user last signed in. */
  | `presumed.handle.${'type' | 'email' | 'phone' | 'phoneCountryCallingCode'}`
  /** The id of the user who turned biometric sign-in on. */
  | 'biometric.active.user'
  /** The phone's fingerprints or faces changed since then. */
  | 'biometric.dirty'
  | 'plaid.linktoken'
  | 'plaid.openOauth'
  /** The page that wanted a bank, while its user is there. */
  | 'plaid.pageAfter'
  | 'oauth_state_id'
  /** What a user has written in chats and nobody has confirmed yet; in a browser, `chat.unsent` has it. */
  | `chat.unsent.${number}`
  | `skip.document.verification.modal.${number}`
  | `sms.verify.ask.${number}`

/** What the browser keeps in the phone shell as well. */
type BrowserKey =
  | 'csrf-token'
  | 'deviceId'
  /** The moment when someone last used a tab. */
  | 'last.activity'
  /** Whether a user wants notifications on this phone. */
  | `push.${number}`
  /** What was typed for a new account. */
  | `presumed.next.account.${'name' | 'type'}`
  | 'SIGN_OUT_PENDING'

type TabKey =
  /** The user and the account that the screens were last about. */
  | 'shown.account'
  /** How far a page was scrolled when it was left. */
  | 'left.place'
  /** The page was reloaded because a file of it was gone. */
  | 'reloaded-for-page'
  /** What the user has written in chats and nobody has confirmed yet. */
  | 'chat.unsent'

/**
 * One of the browser's storages. It may be blocked or full, and then throws at the first touch: what it does not take is
 * kept for this visit.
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
    /** Tells whether the value outlives the visit. */
    set: (key: Key, value: string) => {
      const isKept = use((storage) => {
        storage.setItem(key, value)
        return true
      })
      if (isKept) unkept.delete(key)
      else {
        // A former value must not come back, here or in another tab.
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

/** Outlives a restart, and is shared by all tabs. */
export const browserStorage = storageOf<StorageKey | BrowserKey>('localStorage')
/** Outlives a reload of this tab. */
export const tabStorage = storageOf<TabKey>('sessionStorage')
