import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

const pageUserSettingsEmailAddressChangeRoute = '/user/settings/email-address/change'
const pageUserSettingsEmailAddressSendVerificationRoute = '/user/settings/email-address/send-verification'
const pageUserVerifyEmailRoute = '/verify-email-address/user/:userID/email/:email/token/:token'
export const pageVerifyEmailAddressTokenExpiredRoute =
  '/verify-email-address/user/:userID/email/:email/error/token-expired/:date'
export const pageVerifyEmailAddressTokenInvalidRoute =
  '/verify-email-address/user/:userID/email/:email/error/token-invalid'
const pageVerifyEmailAddressSuccessRoute = '/verify-email-address/:email/success'
export const pageVerifyEmailAddressAlreadyVerifiedRoute =
  '/verify-email-address/:email/success/already-verified'

const verification = {
  title: 'global.Verify_Email_Address',
  AppBarIconElementLeft: PageBackButtonLink,
  example: { userID: '5', email: 'ana+bills@example.com', token: 'example', date: '2026-01-31T12:00:00Z' },
} as const

/** The pages to change and to verify the e-mail address. */
export const emailPages: readonly PageDefinition[] = [
  {
    route: pageUserSettingsEmailAddressChangeRoute,
    title: 'global.Email_Address',
    AppBarIconElementLeft: PageBackButtonLink,
    importMain: () => import('./UserChangeEmailMain'),
  },
  {
    ...verification,
    route: pageUserSettingsEmailAddressSendVerificationRoute,
    importMain: () => import('./UserSendEmailVerificationMain'),
  },
  { ...verification, route: pageUserVerifyEmailRoute, importMain: () => import('./UserVerifyEmailMain') },
  {
    ...verification,
    route: pageVerifyEmailAddressTokenExpiredRoute,
    importMain: () => import('./EmailTokenExpiredMain'),
  },
  {
    ...verification,
    route: pageVerifyEmailAddressTokenInvalidRoute,
    importMain: () => import('./EmailTokenInvalidMain'),
  },
  {
    ...verification,
    route: pageVerifyEmailAddressSuccessRoute,
    importMain: () => import('./UserVerifyEmailSuccessMain'),
  },
  {
    ...verification,
    route: pageVerifyEmailAddressAlreadyVerifiedRoute,
    importMain: () => import('./UserVerifyEmailSuccessAlreadyVerifiedMain'),
  },
]
