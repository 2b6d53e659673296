import type { UserBiometric } from '../../../../contract/records'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { isIos, shell } from '../../../core/services/shell'
import { biometricKindByModel } from './biometricKindByModel'

/** The phone's sensor. Null if there is none, or if apps can't use it. */
export const readSensor = async () => {
  await shell?.ready
  return shell ? shell.biometrics.sensor().catch(() => null) : null
}

/** Whether this user has switched biometric sign-in on for this phone, and which sensor the phone has. */
export const readUserBiometric = async (userID: number): Promise<UserBiometric> => {
  const sensor = await readSensor()
  const activeUser = Number(await persistentStorage.get('biometric.active.user', true))
  return {
    __typename: 'UserBiometric',
    active: shell !== undefined && userID > 0 && activeUser === userID,
    method: sensor?.kind ?? (isIos ? biometricKindByModel(shell?.deviceModel) : null),
  }
}
