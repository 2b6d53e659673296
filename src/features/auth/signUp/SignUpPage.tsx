import { useContext, useState } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { type FlowStep, MultiStepPage } from '../../../ui/pages/flow/MultiStepPage'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { SignOutFirst } from '../signOut/SignOutFirst'
import { newSignUpRecord } from './newSignUpRecord'
import { SignUpAccountStep } from './SignUpAccountStep'
import { SignUpInput } from './SignUpInput'
import { SignUpMoreInfoStep } from './SignUpMoreInfoStep'
import { SignUpProfileStep } from './SignUpProfileStep'
import { SignUpSendEmailVerificationStep } from './SignUpSendEmailVerificationStep'
import { SignUpVerifyEmailStep } from './SignUpVerifyEmailStep'
import { SignUpVerifyIdStep } from './SignUpVerifyIdStep'
import { SignUpVerifyPhoneStep } from './SignUpVerifyPhoneStep'
import {
  pageUserSignUpAccountRoute,
  pageUserSignUpMoreInfoRoute,
  pageUserSignUpProfileRoute,
  pageUserSignUpSendEmailVerificationRoute,
  pageUserSignUpVerifyEmailRoute,
  pageUserSignUpVerifyIdRoute,
  pageUserSignUpVerifyPhoneRoute,
} from './signUpPages'
import { signUpStore } from './signUpStore'

const account: FlowStep = { route: pageUserSignUpAccountRoute, Step: SignUpAccountStep }
const verifyPhone: FlowStep = { route: pageUserSignUpVerifyPhoneRoute, Step: SignUpVerifyPhoneStep }
const sendEmail: FlowStep = {
  route: pageUserSignUpSendEmailVerificationRoute,
  Step: SignUpSendEmailVerificationStep,
}
const laterSteps: readonly FlowStep[] = [
  { route: pageUserSignUpVerifyEmailRoute, Step: SignUpVerifyEmailStep },
  { route: pageUserSignUpVerifyIdRoute, Step: SignUpVerifyIdStep },
  { route: pageUserSignUpProfileRoute, Step: SignUpProfileStep },
  { route: pageUserSignUpMoreInfoRoute, Step: SignUpMoreInfoStep },
]
const steps = [account, verifyPhone, sendEmail, ...laterSteps]
const emailFirstSteps = [account, sendEmail, verifyPhone, ...laterSteps]

const SignUp = withPageDefaults({ containerWrap: false, userAuthentication: false })(() => {
  const { verifiesEmailFirst } = useContext(MetadataContext)
  const { address } = useContext(UserContext)
  const [input] = useState(() => signUpStore(() => newSignUpRecord(address.countryCode || 'US')))
  return (
    <SignUpInput value={input}>
      <MultiStepPage steps={verifiesEmailFirst ? emailFirstSteps : steps} />
    </SignUpInput>
  )
})

export default function SignUpPage() {
  const { id } = useContext(UserContext)
  // Only links from e-mails have a token.
  const { token } = useRouteParams()
  return id !== 0 && token ? <SignOutFirst /> : <SignUp />
}
