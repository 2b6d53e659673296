import { browserStorage, type StorageKey } from './browserStorage'
import { remoteLog } from './remoteLog'
import { shell } from './shell'

type StoredValue = string | number | boolean

/** Whether the phone's secure store could be opened. */
let secureStorageOpened = Promise.resolve(false)

/** Older versions kept sensitive values in the secure store. The first read moves them. */
const moveFromSecureStorage = async (key: StorageKey) => {
  if (!shell || !(await secureStorageOpened)) return null
  const value = (await shell.secureStorage.get(key)) as StoredValue | null
  if (value === null) return null
  await shell.storage.set(key, value)
  await shell.secureStorage.remove(key).catch(() => {})
  return value
}

/**
 * Small values that survive a restart. In a browser every value is read as text. No operation fails: a value that can't
 * be read counts as not set.
 */
export const persistentStorage = {
  get: async (key: StorageKey, isSensitive = false): Promise<StoredValue | null> => {
    if (!shell) return browserStorage.get(key)
    try {
      const value = (await shell.storage.get(key)) as StoredValue | null
      return value ?? (isSensitive ? await moveFromSecureStorage(key) : null)
    } catch {
      if (isSensitive) {
        remoteLog.queue('info', { type: 'persistentStorage.corrupt.error', errorData: { 0: key } })
      }
      return null
    }
  },

  set: async (key: StorageKey, value: StoredValue) => {
    if (shell) await shell.storage.set(key, value).catch(() => {})
    else browserStorage.set(key, String(value))
  },

  remove: async (key: StorageKey) => {
    if (shell) await shell.storage.remove(key).catch(() => {})
    else browserStorage.remove(key)
  },

  /** Opens the phone's secure store, so that older values can be moved out of it. */
  init: (namespace: string) => {
    if (!shell) return
    secureStorageOpened = shell.secureStorage.open(namespace).then(
      () => true,
      // A phone without a screen lock has no secure store.
      () => false,
    )
  },
}
