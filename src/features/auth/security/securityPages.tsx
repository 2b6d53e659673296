import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { authOptionsManageTitle } from '../biometrics/biometricTexts'

export const pageUserLoginAndSecurityRoute = '/user/login-and-security'
export const pageUserAuthenticationManageRoute = '/user/authentication/manage'

/** The settings for signing in. */
export const securityPages: readonly PageDefinition[] = [
  {
    route: pageUserLoginAndSecurityRoute,
    title: 'global.Login_and_Security',
    importMain: () => import('./LoginAndSecurityMain'),
    AppBarIconElementLeft: PageBackButtonLink,
  },
  {
    route: pageUserAuthenticationManageRoute,
    title: ({ auth }) => authOptionsManageTitle(auth.biometric.method),
    importMain: () => import('./AuthOptionsManageMain'),
    AppBarIconElementLeft: () => <PageBackButtonLink to={pageUserLoginAndSecurityRoute} />,
  },
  {
    route: '/user/settings/password',
    title: 'global.Password',
    importMain: () => import('./UserChangePasswordMain'),
    AppBarIconElementLeft: PageBackButtonLink,
  },
]
