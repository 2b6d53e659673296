/*
 * Draws the sign-up step that asks for password, legal name and address. `useSignUpSubmit`
 * supplies the form and the dialogs that go with sending it; the step guards its entry, lays out
 * the fields and binds them to the form by key. The Next button stands outside the form, in the
 * frame, and submits it through the shared `stepFormId`.
 */
import { AddressForm } from '../../locale/addresses/AddressForm'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { Form } from '../../ui/forms/Form'
import { FormSectionHeader } from '../../ui/forms/FormSectionHeader'
import { PasswordField } from '../../ui/forms/PasswordField'
import { TextField } from '../../ui/forms/TextField'
import { Redirect } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { SignUpStepFrame, stepFormId } from './SignUpStepFrame'
import { pageUserSignUpAccountRoute } from './signUpPages'
import { useSignUpSubmit } from './useSignUpSubmit'

/**
 * Each row pairs a key of the form with the name of the input. The keys count from 1 and the names
 * from 0: 'name1' is drawn as 'name.0'. That name is set after the spread of `form.field`, so it
 * wins over a name given there.
 */
const nameFields = [
  {
    field: 'name1',
    name: 'name.0',
    label: 'global.Legal_Name_0',
    autoComplete: 'given-name',
    helperText: <FormattedMessage id="Name_As_On_ID" />,
  },
  {
    field: 'name2',
    name: 'name.1',
    label: 'global.Legal_Name_1',
    autoComplete: 'additional-name',
    helperText: <FormattedMessage id="Optional" />,
  },
  {
    field: 'name3',
    name: 'name.2',
    label: 'global.Legal_Name_2',
    autoComplete: 'family-name',
    helperText: <FormattedMessage id="Name_As_On_ID" />,
  },
] as const

/** Password, legal name and address. */
export function SignUpProfileStep() {
  const { dialogs, form } = useSignUpSubmit({ skipKYC: true })
  const { countryCode, email, type } = form.values
  // Without an email the first step has not been filled in, so the user is sent there with the
  // same `type`. `replace` keeps Back from leading here again. The check has to follow the hook
  // above, which must run on every render.
  if (!email) return <Redirect to={expressRouteReverse(pageUserSignUpAccountRoute, { type })} replace />
  return (
    <SignUpStepFrame stage="profile" next={<StepperNextButton form={stepFormId} type="submit" />}>
      <Form id={stepFormId} form={form}>
        {/* Tells password managers whose password this is. */}
        <input hidden readOnly type="email" autoComplete="username" value={email} />
        <PasswordField
          isNew
          {...form.field('password', { errorKeys: ['password', 'passwordWarnings'], checkOnLeave: true })}
        />
        <PasswordField
          isNew
          label="global.Confirm_Password"
          {...form.field('confirmPassword', { checkOnLeave: true })}
        />
        {nameFields.map(({ field, name, ...rest }) => (
          <TextField key={name} {...form.field(field, { checkOnLeave: true })} {...rest} name={name} />
        ))}
        <FormSectionHeader textId="global.Present_Address" />
        <AddressForm form={form} countryCode={countryCode} />
      </Form>
      {dialogs}
    </SignUpStepFrame>
  )
}
