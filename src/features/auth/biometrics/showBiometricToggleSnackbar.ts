import type { AppEvents } from '../../../core/services/AppEvent'
import type { BiometricMethod } from './biometricTexts'

export const showBiometricToggleSnackbar = (
  events: AppEvents,
  toggleOn: boolean,
  biometric: BiometricMethod,
) => events.next({ name: 'user.security.toggle.biometric.snackbar', data: { biometric, toggleOn } })
