import { isWeb } from '../services/shell'
import { getDeviceId } from './getDeviceId'

/** Tells the host at a sign-in which phone or browser this is. A phone that can't read its id signs in without it. */
export const thisDevice = async () => ({
  deviceId: await getDeviceId().catch((error) => {
    console.error(error)
    return undefined
  }),
  isPhoneShell: !isWeb,
})
