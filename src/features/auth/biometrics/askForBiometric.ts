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
 * Asks for finger or face. "changed" means that the phone knows other fingers or faces than before, so that only the
 * password proves who is there; "unavailable", that it knows none.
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
  return hasPassed ? 'passed' : 'dismissed'
}
