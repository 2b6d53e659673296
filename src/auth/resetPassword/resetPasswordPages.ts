/*
 * Defines the page that sets a password and the phone page that earns the token for it.
 */
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { PageCloseButtonLinkSignIn } from '../signIn/PageCloseButtonLinkSignIn'

/**
 * withoutTokens finds the secret part by the "/token/" before it, so that segment must keep its
 * name: ".../token/abc" becomes ".../token/...".
 */
export const resetPasswordRoute = '/user/:userId/reset-password/token/:token'
export const resetPasswordPhoneRoute = '/user/:userId/phone/:phoneNum/reset-password-phone'

const common = { title: 'global.Reset_Password', AppBarIconElementLeft: PageCloseButtonLinkSignIn }

export const resetPasswordPages: readonly PageDefinition[] = [
  { ...common, route: resetPasswordRoute, importMain: () => import('./PageUserResetPasswordMain') },
  { ...common, route: resetPasswordPhoneRoute, importMain: () => import('./PageUserResetPasswordPhoneMain') },
]
