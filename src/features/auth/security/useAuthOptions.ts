import { useApolloClient } from '@apollo/client/react'
import { useContext, useState } from 'react'
import { EventsContext, MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { isIos } from '../../../core/services/shell'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { useLocation } from '../../../ui/pages/router'
import { removeCredentials } from '../biometrics/credentials'
import { showBiometricToggleSnackbar } from '../biometrics/showBiometricToggleSnackbar'
import { readSensor } from '../biometrics/userBiometric'
import { managePin } from '../pin/pinCalls'
import { pageUserPinCreateRoute } from '../pin/pinPages'

/** Switches the PIN lock for the account, and biometric sign-in for this phone. */
export function useAuthOptions() {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { appName } = useContext(MetadataContext)
  const { auth, id: userId } = useContext(UserContext)
  const [, navigate] = useLocation()
  const [dialog, setDialog] = useState<'addBiometric' | 'credentials' | null>(null)
  const pinState = !auth.pin.status

  const form = useForm({
    name: 'user.pin.manage',
    values: {},
    submit: async (): Promise<FormOutcome> => {
      const outcome = await managePin(client, { pinState, userId })
      if (outcome.kind !== 'done') return outcome
      events.next({ name: 'user.pin.manage.success', data: { pinState } })
      return undefined
    },
  })

  /** Without a PIN, the user must create one first. */
  const togglePin = () => (auth.pin.created ? void form.submit() : navigate(pageUserPinCreateRoute))

  const toggleBiometric = async () => {
    const activeUser = Number(await persistentStorage.get('biometric.active.user', true))
    if (activeUser !== userId) {
      // All fingerprints and faces on the phone will be able to sign in, so only the owner may switch this on.
      setDialog((await readSensor())?.isEnrolled ? 'credentials' : 'addBiometric')
      return
    }
    await persistentStorage.remove('biometric.active.user')
    if (isIos) await removeCredentials(appName)
    showBiometricToggleSnackbar(events, false, auth.biometric.method)
    events.next({ name: 'user.security.toggle.biometric', data: { shouldToggleOn: false } })
  }

  return { dialog, closeDialog: () => setDialog(null), form, toggleBiometric, togglePin }
}
