/*
 * Defines the onboarding routes and their pages, which share one title and one lazily imported
 * component. A route added here also needs an entry in that component's list of steps.
 */
import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

export const pageOnboardingSignInRoute = '/onboarding/sign-in'
export const pageOnboardingChangePasswordRoute = '/onboarding/change-password'

const step = stepsShownBy(() => import('./NewOnboardingMultiStepPage'))

export const onboardingPages: readonly PageDefinition[] = [
  step('/onboarding/user', 'global.Hello'),
  step(pageOnboardingSignInRoute, 'global.Hello'),
  step(pageOnboardingChangePasswordRoute, 'global.Hello'),
]
