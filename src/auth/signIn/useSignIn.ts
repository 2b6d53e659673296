/*
 * Runs the password sign-in form, from the presumed handle to the answer of the host. `useForm`
 * holds the values and calls `submit`, which adds the device data and the app's id, sends them
 * with `signIn` and sorts the outcome: a success goes on to `finishSignIn`, an account that must
 * be set up goes to the onboarding, and the rest returns to the form.
 */
import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import { useLocation } from 'wouter'
import { errorKeyOf } from '../../../contract/ValidatedError'
import { EventsContext, MetadataContext } from '../../app/contexts/contexts'
import { getDeviceId } from '../../app/device/getDeviceId'
import type { Outcome } from '../../app/services/outcomeOf'
import { isWeb } from '../../app/services/shell'
import { APP_ID_CASEVAULT } from '../../locale/editions/appIds'
import { useForm } from '../../ui/forms/useForm'
import { pageOnboardingUserRoute } from '../authRoutes'
import type { PresumedHandle } from './presumedHandle'
import { signIn } from './signIn'
import { useFinishSignIn } from './useFinishSignIn'
import type { SignInValues } from './validateSignIn'

/** The sign-in form: what it holds, checks and sends. */
export function useSignIn(presumed: PresumedHandle) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { appId } = useContext(MetadataContext)
  const [, navigate] = useLocation()
  const finishSignIn = useFinishSignIn('sign-in')

  /** An account that an employer created, or whose first password ran out, is set up before it can be used. */
  const needsOnboarding = (key: string | undefined) =>
    key === 'needToOnboard' || (key === 'expiredTempPassword' && appId === APP_ID_CASEVAULT)

  const submit = async (values: SignInValues, requestID: string): Promise<Outcome<unknown> | undefined> => {
    const device = { deviceId: await getDeviceId(), isPhoneShell: !isWeb }
    // Device data and `appId` are spread after the form's values, so they win over fields of the
    // same name.
    const outcome = await signIn(client, { ...values, ...device, appId }, requestID)
    if (outcome.kind === 'done') return finishSignIn({ ...outcome.value, handle: values.handle })
    // An outcome that is neither done nor refused carries no error to read a key from, so it
    // counts as 'serverError'.
    const key = outcome.kind === 'refused' ? errorKeyOf(outcome.error) : 'serverError'
    if (needsOnboarding(key)) {
      // An 'expiredTempPassword' gets here only in the edition `APP_ID_CASEVAULT`; in others it
      // goes back to the form as a refusal. `replace` keeps Back from returning to this sign-in.
      navigate(pageOnboardingUserRoute, { replace: true })
      return undefined
    }
    if (key === 'serverError') events.next({ name: 'user.security.biometric.login.failed' })
    return outcome
  }

  return useForm<SignInValues>({
    name: 'sign-in',
    values: { type: presumed.type, ...handleOf(presumed, presumed.type), password: '' },
    validate: async (values) => (await import('./validateSignIn')).validateSignIn(values),
    submit,
  })
}

/** What the handle's fields hold when they are first shown. */
export const handleOf = (presumed: PresumedHandle, type: PresumedHandle['type']) =>
  type === 'PHONE'
    ? { handle: presumed.phone, handlePrefix: presumed.phoneCountryCallingCode || '1' }
    : { handle: presumed.email, handlePrefix: '' }
