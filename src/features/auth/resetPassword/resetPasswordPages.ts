import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { PageCloseButtonLinkSignIn } from '../signIn/PageCloseButtonLinkSignIn'

export const resetPasswordRoute = '/user/:userId/reset-password/token/:token'
export const resetPasswordPhoneRoute = '/user/:userId/phone/:phoneNum/reset-password-phone'

const common = {
  example: { phoneNum: '+12105550142', token: 'expired', userId: '5' },
  title: 'global.Reset_Password',
  AppBarIconElementLeft: PageCloseButtonLinkSignIn,
} as const

export const resetPasswordPages: readonly PageDefinition[] = [
  { ...common, route: resetPasswordRoute, importMain: () => import('./PageUserResetPasswordMain') },
  { ...common, route: resetPasswordPhoneRoute, importMain: () => import('./PageUserResetPasswordPhoneMain') },
]
