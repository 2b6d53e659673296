import { useContext } from 'react'
import type { User } from '../../../../contract/records'
import { EventsContext } from '../../../core/contexts/contexts'
import { useFormatMessage, useLocale } from '../../../locale/messages/MessagesContext'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { askForBiometric } from './askForBiometric'
import { type BiometricMethod, biometricKeyOf } from './biometricTexts'
import { isLate } from './isLate'

interface Options {
  readonly method: BiometricMethod
  /** The user of a session that is still valid, if nobody is signed in. By default, the locked user. */
  readonly user?: User
  /** Called if the password is needed, because the phone's fingerprints or faces have changed. */
  readonly onPasswordRequired: () => void
}

/** Unlocks the client if the phone recognises the user. The page's gate then opens the next page. */
export const useUnlockWithBiometric = () => {
  const events = useContext(EventsContext)
  const formatMessage = useFormatMessage()
  const locale = useLocale()
  const visit = useContext(VisitContext)

  return async ({ method, onPasswordRequired, user }: Options) => {
    const key = biometricKeyOf(method)
    const result = await askForBiometric(
      {
        title: formatMessage(`global.${key}_Authentication`),
        message: formatMessage(`global.Please_Scan_Your_${key}`),
        locale,
      },
      visit,
    )
    if (isLate(visit)) return
    if (result === 'passed') {
      events.next({ name: 'user.auth.lock.pass', data: user && { user } })
    } else if (result === 'changed') {
      events.next({
        name: 'user.biometric.dirty.update',
        data: { isDirty: true },
        onUpdate: onPasswordRequired,
      })
    } else if (result === 'unavailable') {
      events.next({ name: 'user.security.attempt.biometric.failed', data: `global.Add_${key}_Snackbar` })
    }
  }
}
