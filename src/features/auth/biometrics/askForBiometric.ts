import { persistentStorage } from '../../../core/services/persistentStorage'
import { shell } from '../../../core/services/shell'
import type { VisitState } from '../../../ui/pages/VisitState'
import { isLate } from './isLate'
import { readSensor } from './userBiometric'

interface Prompt {
  readonly title: string
  readonly message: string
  readonly locale: string
}

/**
 * Asks for a fingerprint or face. "changed" means that the phone has other fingerprints or faces than before, so that
 * only the password proves who the user is. "unavailable" means that the phone has none.
 */
export const askForBiometric = async (
  prompt: Prompt,
  visit: VisitState,
): Promise<'passed' | 'dismissed' | 'changed' | 'unavailable'> => {
  if (!shell) return 'dismissed'
  if (await persistentStorage.get('biometric.dirty', true)) return 'changed'
  if (!(await readSensor())?.isEnrolled) return 'unavailable'
  if (await shell.biometrics.hasChanged()) return 'changed'
  if (isLate(visit)) return 'dismissed'
  const hasPassed = await shell.biometrics.verify(prompt).catch(() => false)
  if (!hasPassed) return 'dismissed'
  // A face may have been added in the phone's settings since the first check.
  return (await shell.biometrics.hasChanged()) ? 'changed' : 'passed'
}
