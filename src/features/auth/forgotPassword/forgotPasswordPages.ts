import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { PageCloseButtonLinkSignIn } from '../signIn/PageCloseButtonLinkSignIn'

const common = { title: 'global.Forgot_Password', AppBarIconElementLeft: PageCloseButtonLinkSignIn } as const

export const forgotPasswordPages: readonly PageDefinition[] = [
  {
    ...common,
    route: '/user/forgot-password',
    importMain: () => import('./PageUserForgotPasswordMain'),
  },
  {
    ...common,
    route: '/user/forgot-password-phone',
    importMain: () => import('./PageUserForgotPasswordPhoneMain'),
  },
]
