import type { UserBiometric } from '../../../../contract/records'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { isIos, shell } from '../../../core/services/shell'
import { biometricKindByModel } from './biometricKindByModel'

/** The phone's sensor; null when there is none, or none that an app may use. */
export const readSensor = async () => {
  await shell?.ready
  return shell ? shell.biometrics.sensor().catch(() => null) : null
}

/** Whether this user signs in by finger or face on this phone, and by which. */
export const readUserBiometric = async (userID: number): Promise<UserBiometric> => {
  const sensor = await readSensor()
  const activeUser = Number(await persistentStorage.get('biometric.active.user', true))
  return {
    __typename: 'UserBiometric',
    active: shell !== undefined && userID > 0 && activeUser === userID,
    method: sensor?.kind ?? (isIos ? biometricKindByModel(shell?.deviceModel) : null),
  }
}
