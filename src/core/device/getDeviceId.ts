import { browserStorage } from '../services/browserStorage'
import { shell } from '../services/shell'

const key = 'deviceId'

/** The id of this phone or browser. A browser gets a new id after its storage has been cleared. */
export const getDeviceId = async () => {
  if (shell) return shell.deviceId()
  const known = browserStorage.get(key)
  if (known) return known
  const id = crypto.randomUUID()
  browserStorage.set(key, id)
  return id
}
