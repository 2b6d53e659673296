/*
 * Runs the first onboarding step: it takes the user's names and birth date, has the host look up
 * the account, and stores the token from the answer in the shared input. Success doesn't navigate
 * at once; it opens a dialog about the temporary password, and the button there leads on to the
 * sign-in step. The usual Back button is replaced by one that leaves onboarding.
 */
import { useContext, useState } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { BirthDateField } from '../../../ui/forms/BirthDateField'
import { Form } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import { useForm } from '../../../ui/forms/useForm'
import { useLocation } from '../../../ui/pages/router'
import { skipSplash } from '../splash/splashSkip'
import { OnboardingStepFrame, stepFormId } from './OnboardingStepFrame'
import { useOnboardingCall } from './onboardingCalls'
import { type Onboarding, useOnboardingInput } from './onboardingInput'
import { pageOnboardingSignInRoute } from './onboardingPages'
import { TemporaryPasswordSentModal } from './TemporaryPasswordSentModal'

export function OnboardingFindUserStep() {
  const { appDisplayName, appId } = useContext(MetadataContext)
  const [, navigate] = useLocation()
  const [isFound, setFound] = useState(false)
  const callHost = useOnboardingCall()
  const input = useOnboardingInput()
  const form = useForm<Onboarding, object>({
    name: 'onboarding.access',
    values: input,
    validate: async (values) => (await import('./validateIdentity')).validateIdentity(values),
    // `identity` is what `validateIdentity` returned, so the date of birth is already the
    // normalized one and not the text in the shared input.
    submit: async (identity, requestID) => {
      const outcome = await callHost('identify-account', { appID: appId, ...identity }, requestID)
      // Handing the outcome back here leaves the old token and `ssnPassed` as they were, and the
      // dialog stays closed.
      if (outcome.kind !== 'done') return outcome
      // This may be another account than before, and its owner hasn't proved anything yet.
      input.setValues({ token: outcome.value.token, ssnPassed: false })
      // The token has to be stored before the dialog opens, because its button leads to a step
      // that refuses to go on without one.
      setFound(true)
      return undefined
    },
  })

  return (
    <OnboardingStepFrame
      step={1}
      introId="global.Welcome_to_App_Onboarding"
      introValues={{ appName: appDisplayName }}
      previous={<LeaveButton />}
    >
      <Form id={stepFormId} form={form}>
        <TextField
          autoComplete="given-name"
          label="First_Name"
          {...form.field('name1', { checkOnLeave: true })}
        />
        <TextField
          autoComplete="additional-name"
          label="Middle_Name"
          {...form.field('name2', { checkOnLeave: true })}
        />
        <TextField
          autoComplete="family-name"
          label="Last_Name"
          {...form.field('name3', { checkOnLeave: true })}
        />
        <BirthDateField
          // This is the last field, so a date from the calendar submits the form.
          onClose={() => input.get().values.dateOfBirth && void form.submit()}
          {...form.field('dateOfBirth')}
        />
      </Form>
      <TemporaryPasswordSentModal
        open={isFound}
        onClickGotIt={() => {
          setFound(false)
          navigate(pageOnboardingSignInRoute)
        }}
      />
    </OnboardingStepFrame>
  )
}

/** Opens the sign-in page. Without `skipSplash`, that page would lead back here at once. */
function LeaveButton() {
  const [, navigate] = useLocation()
  const leave = async () => {
    // Awaited, so that the skip is in place before the sign-in page opens. `replace` then keeps
    // this step out of the history.
    await skipSplash()
    navigate('/user/sign-in', { replace: true })
  }
  return <CancelButton id="prev" color="info" onClick={() => void leave()} />
}
