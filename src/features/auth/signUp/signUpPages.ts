/*
 * Defines the paths of the sign-up steps and registers them as pages. All of them load the same
 * `SignUpPage` module on demand. Other modules use the path constants with `expressRouteReverse`
 * to fill in the parameters.
 */
import { USER_TYPE } from '../../../../contract/enumerations'
import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { expressRouteReverse } from '../../../ui/pages/routes'

export const pageUserSignUpAccountRoute = '/user/sign-up/account/:type'
export const pageUserSignUpVerifyPhoneRoute = '/user/sign-up/verify-phone/:type'
export const pageUserSignUpSendEmailVerificationRoute = '/user/sign-up/send-email-verification/:type'
export const pageUserSignUpVerifyEmailRoute = '/user/sign-up/verify-email/token/:token/data/:data'
/**
 * Has no parameter, so `pathAfterVerification` returns it unchanged, whereas the profile path
 * needs a type.
 */
export const pageUserSignUpVerifyIdRoute = '/user/sign-up/verify-id'
export const pageUserSignUpProfileRoute = '/user/sign-up/profile/:type'
export const pageUserSignUpMoreInfoRoute = '/user/sign-up/kyc/:type'

const step = stepsShownBy(() => import('./SignUpPage'), { type: '1' })

/**
 * '/user/sign-up' has no type, so it redirects to the account step for a personal user; the splash
 * page relies on this. The e-mail page takes a token and data instead of a type, so it states its
 * own example, after the spread so that it wins.
 */
export const signUpPages: readonly PageDefinition[] = [
  {
    ...step(pageUserSignUpAccountRoute, 'global.Sign_Up'),
    redirects: [
      {
        from: '/user/sign-up',
        to: expressRouteReverse(pageUserSignUpAccountRoute, { type: USER_TYPE.PERSONAL }),
      },
    ],
  },
  step(pageUserSignUpVerifyPhoneRoute, 'global.Sign_Up'),
  step(pageUserSignUpSendEmailVerificationRoute, 'global.Sign_Up'),
  {
    ...step(pageUserSignUpVerifyEmailRoute, 'global.Verify_Email_Address'),
    example: { token: 'expired', data: '{}' },
  },
  step(pageUserSignUpVerifyIdRoute, 'global.Verify_ID'),
  step(pageUserSignUpProfileRoute, 'global.Sign_Up'),
  step(pageUserSignUpMoreInfoRoute, 'global.Sign_Up'),
]
