/*
 * Defines the addresses of the sign-up steps and registers a page for each. The entries spread
 * `step` and add their own route, so they all load the same `SignUpPage`; what an entry sets after
 * the spread replaces the shared value.
 */
import { USER_TYPE } from '../../../contract/enumerations'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { expressRouteReverse } from '../../ui/pages/routes'

export const pageUserSignUpAccountRoute = '/user/sign-up/account/:type'
export const pageUserSignUpVerifyPhoneRoute = '/user/sign-up/verify-phone/:type'
export const pageUserSignUpSendEmailVerificationRoute = '/user/sign-up/send-email-verification/:type'
/**
 * Carries a token and data in place of `:type`, so its entry below has to bring its own `example`.
 */
export const pageUserSignUpVerifyEmailRoute = '/user/sign-up/verify-email/token/:token/data/:data'
export const pageUserSignUpVerifyIdRoute = '/user/sign-up/verify-id'
export const pageUserSignUpProfileRoute = '/user/sign-up/profile/:type'
export const pageUserSignUpMoreInfoRoute = '/user/sign-up/kyc/:type'

// One mounted screen for all steps.
const step = {
  example: { type: '1' },
  title: 'global.Sign_Up',
  AppBar: null,
  importMain: () => import('./SignUpPage'),
} as const

/**
 * The bare '/user/sign-up' has no step of its own: it redirects to the account step with the type
 * `USER_TYPE.PERSONAL`.
 */
export const signUpPages: readonly PageDefinition[] = [
  {
    ...step,
    route: pageUserSignUpAccountRoute,
    redirects: [
      {
        from: '/user/sign-up',
        to: expressRouteReverse(pageUserSignUpAccountRoute, { type: USER_TYPE.PERSONAL }),
      },
    ],
  },
  { ...step, route: pageUserSignUpVerifyPhoneRoute },
  { ...step, route: pageUserSignUpSendEmailVerificationRoute },
  {
    ...step,
    route: pageUserSignUpVerifyEmailRoute,
    title: 'global.Verify_Email_Address',
    example: { token: 'expired', data: '{}' },
  },
  { ...step, route: pageUserSignUpVerifyIdRoute, title: 'global.Verify_ID' },
  { ...step, route: pageUserSignUpProfileRoute },
  { ...step, route: pageUserSignUpMoreInfoRoute },
]
