/*
 * Lists three routes that differ in their path alone and take the rest from one shared object.
 */
import type { PageDefinition } from '../../ui/pages/PageDefinition'

export const pageOnboardingSignInRoute = '/onboarding/sign-in'
export const pageOnboardingChangePasswordRoute = '/onboarding/change-password'

// One mounted screen for all steps, which keeps what was entered.
const step = {
  title: 'global.Hello',
  AppBar: null,
  importMain: () => import('./NewOnboardingMultiStepPage'),
} as const

/**
 * The first path must equal pageOnboardingUserRoute, which the sign-in form uses for its link.
 */
export const onboardingPages: readonly PageDefinition[] = [
  { ...step, route: '/onboarding/user' },
  { ...step, route: pageOnboardingSignInRoute },
  { ...step, route: pageOnboardingChangePasswordRoute },
]
