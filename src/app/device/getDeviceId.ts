import { shell } from '../services/shell'

const key = 'deviceId'

/** Names this phone, or this browser until its storage is emptied. */
export const getDeviceId = async () => {
  if (shell) return shell.deviceId()
  const known = localStorage.getItem(key)
  if (known) return known
  const id = crypto.randomUUID()
  localStorage.setItem(key, id)
  return id
}
