import { browserStorage } from '../services/browserStorage'
import { shell } from '../services/shell'

const key = 'deviceId'

/** Names this phone, or this browser until its storage is emptied. */
export const getDeviceId = async () => {
  if (shell) return shell.deviceId()
  const known = browserStorage.get(key)
  if (known) return known
  const id = crypto.randomUUID()
  browserStorage.set(key, id)
  return id
}
