import { USER_TYPE } from '../../../contract/enumerations'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { expressRouteReverse } from '../../ui/pages/routes'
import { pageUserSignUpRoute } from '../authRoutes'

export const pageUserSignUpAccountRoute = `${pageUserSignUpRoute}/account/:type`
export const pageUserSignUpVerifyPhoneRoute = `${pageUserSignUpRoute}/verify-phone/:type`
export const pageUserSignUpSendEmailVerificationRoute = `${pageUserSignUpRoute}/send-email-verification/:type`
export const pageUserSignUpVerifyEmailRoute = `${pageUserSignUpRoute}/verify-email/token/:token/data/:data`
export const pageUserSignUpVerifyIdRoute = `${pageUserSignUpRoute}/verify-id`
export const pageUserSignUpProfileRoute = `${pageUserSignUpRoute}/profile/:type`
export const pageUserSignUpMoreInfoRoute = `${pageUserSignUpRoute}/kyc/:type`

// One mounted screen for all steps.
const step = { title: 'global.Sign_Up', AppBar: null, importMain: () => import('./SignUpPage') }

export const signUpPages: readonly PageDefinition[] = [
  {
    ...step,
    route: pageUserSignUpAccountRoute,
    redirects: [
      {
        from: pageUserSignUpRoute,
        to: expressRouteReverse(pageUserSignUpAccountRoute, { type: USER_TYPE.PERSONAL }),
      },
    ],
  },
  { ...step, route: pageUserSignUpVerifyPhoneRoute },
  { ...step, route: pageUserSignUpSendEmailVerificationRoute },
  { ...step, route: pageUserSignUpVerifyEmailRoute, title: 'global.Verify_Email_Address' },
  { ...step, route: pageUserSignUpVerifyIdRoute, title: 'global.Verify_ID' },
  { ...step, route: pageUserSignUpProfileRoute },
  { ...step, route: pageUserSignUpMoreInfoRoute },
]
