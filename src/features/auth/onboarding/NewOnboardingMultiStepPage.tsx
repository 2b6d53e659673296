/*
 * Joins the onboarding steps into one page: a provider holds the shared input, and `MultiStepPage`
 * gets the list that pairs each route with its component. Because the provider stands above the
 * steps, what one step stores, such as the token, is there for the next.
 */
import { InputProvider } from '../../../ui/forms/InputContext'
import { type FlowStep, MultiStepPage } from '../../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { OnboardingFindUserStep } from './OnboardingFindUserStep'
import { OnboardingSetPasswordStep } from './OnboardingSetPasswordStep'
import { OnboardingSignInStep } from './OnboardingSignInStep'
import { newOnboarding, OnboardingInput } from './onboardingInput'
import { pageOnboardingChangePasswordRoute, pageOnboardingSignInRoute } from './onboardingPages'

const steps: readonly FlowStep[] = [
  { route: '/onboarding/user', Step: OnboardingFindUserStep },
  { route: pageOnboardingSignInRoute, Step: OnboardingSignInStep },
  { route: pageOnboardingChangePasswordRoute, Step: OnboardingSetPasswordStep },
]

/** Lets users take over an account that an employer or a law firm has opened for them. */
const NewOnboardingMultiStepPage = () => (
  <InputProvider context={OnboardingInput} values={newOnboarding}>
    <MultiStepPage steps={steps} />
  </InputProvider>
)

/**
 * New owners have no password yet, so the page must open without a signed-in user.
 */
export default withPageDefaults({ containerWrap: false, userAuthentication: false })(
  NewOnboardingMultiStepPage,
)
