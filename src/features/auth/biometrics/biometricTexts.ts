import type { MessageId } from '../../../../contract/MessageId'
import type { UserBiometric } from '../../../../contract/records'
import { isIos } from '../../../core/services/shell'

export type BiometricMethod = UserBiometric['method']

/** The part of a text's id that differs between fingerprint and face. */
export const biometricKeyOf = (method: BiometricMethod) => (method === 'touch' ? 'Fingerprint' : 'FaceID')

/** The phone maker's name for the sensor. */
const makersName = (method: BiometricMethod) =>
  isIos ? (method === 'face' ? 'Face_ID' : 'Touch_ID') : 'Fingerprint'

export const authOptionsManageTitle = (method: BiometricMethod): MessageId =>
  method ? `PIN_and_${makersName(method)}` : 'global.PIN'
export const derivePrimaryBiometricToggleLocale = (method: BiometricMethod) =>
  `Enable_${makersName(method)}` as const
export const authorizeTitleOf = (method: BiometricMethod): MessageId => `Authorize_${makersName(method)}`
export const deriveBiometricLocale = (method: BiometricMethod): MessageId =>
  method ? `global.PIN_And_${biometricKeyOf(method)}` : 'global.PIN'
