import { PageBackButton } from '../../../ui/controls/PageBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Form } from '../../../ui/forms/Form'
import { Redirect } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { kycFieldSetsByCountry } from '../../identity/kyc/kycFieldSetsByCountry'
import { SignUpStepFrame, stepFormId } from './SignUpStepFrame'
import { pageUserSignUpAccountRoute } from './signUpPages'
import { useSignUpSubmit } from './useSignUpSubmit'

/** Asks what some countries require from everyone who holds money. */
export function SignUpMoreInfoStep() {
  const { dialogs, form } = useSignUpSubmit({ skipKYC: false })
  const { countryCode, email, type } = form.values
  const KycFieldSet = kycFieldSetsByCountry[countryCode]
  if (!email || !KycFieldSet) {
    return <Redirect to={expressRouteReverse(pageUserSignUpAccountRoute, { type })} replace />
  }
  return (
    <SignUpStepFrame
      stage="moreInfo"
      leftAction={<PageBackButton />}
      next={<StepperNextButton form={stepFormId} type="submit" />}
    >
      <Form id={stepFormId} form={form}>
        <KycFieldSet form={form} />
      </Form>
      {dialogs}
    </SignUpStepFrame>
  )
}
