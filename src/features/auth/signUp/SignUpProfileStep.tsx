import { AddressForm } from '../../../ui/addresses/AddressForm'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Form } from '../../../ui/forms/Form'
import { FormSectionHeader } from '../../../ui/forms/FormSectionHeader'
import { NewPasswordField } from '../../../ui/forms/NewPasswordField'
import { PasswordField } from '../../../ui/forms/PasswordField'
import { Redirect } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { LegalNameFields } from '../../identity/LegalNameFields'
import { SignUpStepFrame, stepFormId } from './SignUpStepFrame'
import { pageUserSignUpAccountRoute } from './signUpPages'
import { useSignUpSubmit } from './useSignUpSubmit'

/** Asks for the password, the legal name and the address. */
export function SignUpProfileStep() {
  const { dialogs, form } = useSignUpSubmit({ skipKYC: true })
  const { countryCode, email, type } = form.values
  if (!email) return <Redirect to={expressRouteReverse(pageUserSignUpAccountRoute, { type })} replace />
  return (
    <SignUpStepFrame
      stage="profile"
      next={<StepperNextButton form={stepFormId} type="submit" />}
      previous={<StepperBackButton />}
    >
      <Form id={stepFormId} form={form}>
        {/* Tells password managers to which user the password belongs. */}
        <input hidden readOnly type="email" autoComplete="username" value={email} />
        <NewPasswordField
          {...form.field('password', { errorKeys: ['password', 'passwordWarnings'], checkOnLeave: true })}
        />
        <PasswordField
          isNew
          label="global.Confirm_Password"
          {...form.field('confirmPassword', { checkOnLeave: true })}
        />
        <LegalNameFields form={form} />
        <FormSectionHeader textId="global.Present_Address" />
        <AddressForm form={form} countryCode={countryCode} />
      </Form>
      {dialogs}
    </SignUpStepFrame>
  )
}
