/*
 * Describes the Obrin edition as a plain EditionMetadata object, without the logo or the invented
 * people. Only the themes and the settings pass through a helper, brandThemes and brandSettings.
 */
import type { EditionMetadata } from '../../contract/pageConfig.ts'
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'

/**
 * Nothing links these values to edition.ts, so an edit to the app ID, countries, switches or
 * colours has to be repeated there. The default currency and switches such as hasOnlyCash are set
 * only in edition.ts.
 */
export const metadata: EditionMetadata = {
  appId: 2,
  appName: 'obrin',
  appDisplayName: 'Obrin',
  orgName: 'obrin',
  appCountries: ['PH'],
  accountRequiresAdminApproval: true,
  canHaveDebitCard: false,
  allowPHPDepositAndWithdraw: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#1F4FBF', dark: '#16388A', secondary: '#E8EEFB' },
    { main: '#22356B', secondary: '#F6C344' },
  ),
  appSettings: brandSettings({
    APP_NAME: 'Obrin',
    APP_NAME_LONG: 'Obrin Philippines, Inc.',
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    ADDRESS_LINE_1: '18 Sampaguita Avenue, 7th Floor',
    ADDRESS_LINE_2: 'Barangay Mayumi, Makati City 1226',
    SUPPORT_EMAIL: 'support@obrin.example',
    SUPPORT_EMAIL_DEBIT: '',
    HELP_EMAIL: 'help@obrin.example',
    PHONE_NUMBER: '0917 555 0120',
    PHONE_NUMBER_DEBIT: '0918 555 0121',
    WEBSITE_URL: 'obrin.example',
    INVITE_URL: 'https://obrin.example/app',
    // No store page yet: the links lead nowhere.
    APP_ANDROID_URL: '#',
    APP_IOS_URL: '#',
    MX_APP_NAME_LONG: 'Tolvana México, S.A. de C.V.',
    MX_ADDRESS_LINE_1: '18 Sampaguita Avenue, 7th Floor',
    MX_ADDRESS_LINE_2: 'Barangay Mayumi, Makati City 1226',
  }),
}
