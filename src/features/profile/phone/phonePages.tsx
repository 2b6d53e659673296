import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { useSettingsHome } from '../useSettingsHome'

export const pageUserSettingsMobileNumberChangeRoute = '/user/settings/mobile-number/change'
export const pageUserSettingsMobileNumberVerifyRoute = '/user/settings/mobile-number/verify'
const pageUserSettingsMobileNumberVerifySuccessRoute = `${pageUserSettingsMobileNumberVerifyRoute}/success`

const verification = {
  title: 'global.Verify_Mobile_Number',
  AppBarIconElementLeft: () => <PageBackButtonLink to={useSettingsHome()} />,
} as const

/** The pages to change and to verify the mobile number. The last two are opened by links from outside. */
export const phonePages: readonly PageDefinition[] = [
  {
    route: pageUserSettingsMobileNumberChangeRoute,
    title: 'global.Mobile Number',
    importMain: () => import('./UserChangePhoneMain'),
    AppBarIconElementLeft: PageBackButtonLink,
  },
  {
    ...verification,
    route: pageUserSettingsMobileNumberVerifyRoute,
    importMain: () => import('./UserVerifyPhoneMain'),
  },
  {
    ...verification,
    route: pageUserSettingsMobileNumberVerifySuccessRoute,
    importMain: () => import('./UserVerifyPhoneSuccessMain'),
  },
  {
    ...verification,
    route: `${pageUserSettingsMobileNumberVerifySuccessRoute}/already-verified`,
    importMain: () => import('./UserVerifyPhoneSuccessAlreadyVerifiedMain'),
  },
]
