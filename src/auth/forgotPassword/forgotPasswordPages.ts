/*
 * Defines two pages that share a title and a close button leading to the sign-in.
 */
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { pageUserForgotPasswordPhoneRoute, pageUserForgotPasswordRoute } from '../authRoutes'
import { PageCloseButtonLinkSignIn } from '../signIn/PageCloseButtonLinkSignIn'

const common = { title: 'global.Forgot_Password', AppBarIconElementLeft: PageCloseButtonLinkSignIn }

export const forgotPasswordPages: readonly PageDefinition[] = [
  {
    ...common,
    route: pageUserForgotPasswordRoute,
    // Imported on demand, so the code of the page stays out of whatever loads this list.
    importMain: () => import('./PageUserForgotPasswordMain'),
  },
  {
    ...common,
    route: pageUserForgotPasswordPhoneRoute,
    importMain: () => import('./PageUserForgotPasswordPhoneMain'),
  },
]
