import { isWeb } from '../services/shell'
import { getDeviceId } from './getDeviceId'

/** What the host learns about the device at a sign-in. If a phone can't read its id, the user signs in without it. */
export const thisDevice = async () => ({
  deviceId: await getDeviceId().catch((error) => {
    console.error(error)
    return undefined
  }),
  isPhoneShell: !isWeb,
})
