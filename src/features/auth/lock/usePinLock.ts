import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import { useSearch } from 'wouter'
import { errorKeyOf } from '../../../../contract/ValidatedError'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { withSearch } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { readSensor } from '../biometrics/userBiometric'
import { assertPin } from '../pin/pinCalls'

/** Unlocks the session with the PIN. Client and host both count wrong PINs. */
export function usePinLock() {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { auth, id: userId } = useContext(UserContext)
  const [, navigate] = useLocation()
  const search = useSearch()
  const signOut = () => events.next({ name: 'user.sign-out.request', reason: 'asked' })

  const form = useForm({
    name: 'user.pin.assert',
    // The form has the number of attempts too, so that it changes together with the error. Screen readers read both.
    values: { pin: '', attempts: auth.attemptsRemaining },
    submit: async ({ attempts, pin }, requestID): Promise<FormOutcome> => {
      const outcome = await assertPin(client, { pin, userId }, requestID)
      if (outcome.kind === 'done') {
        // The page's gate opens the next page.
        events.next({ name: 'user.auth.lock.pass', hasPin: true })
        return undefined
      }
      const key = outcome.kind === 'refused' ? errorKeyOf(outcome.error) : undefined
      // The host has ended the session, so no PIN can unlock it any more.
      if (key === 'unauthenticated') signOut()
      if (key !== 'incorrectPIN') return outcome

      const attemptsRemaining = attempts - 1
      form.setValues({ pin: '', attempts: attemptsRemaining })
      events.next({ name: 'user.update', data: { auth: { attemptsRemaining } } })
      if (attemptsRemaining > 0) return outcome
      signOut()
      return undefined
    },
  })

  /**
   * The way out if no PIN is typed: to the fingerprint or face for users who have switched this on, otherwise to the
   * sign-in page.
   */
  const goHome = async () => {
    if (auth.biometric.active && (await readSensor())?.isEnrolled) {
      navigate(withSearch('/user/session/reactivate', search), { replace: true })
    } else signOut()
  }

  const changePin = (pin: string) => {
    form.clearErrors()
    form.setValues({ pin })
  }
  return { changePin, form, goHome }
}
