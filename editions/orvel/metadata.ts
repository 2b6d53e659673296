/*
 * Describes the Orvel edition as plain data. The settings for Mexico come partly from
 * tolvanaMexico, which holds the texts of the firm that answers for the wallet there.
 */
import type { EditionMetadata } from '../../contract/pageConfig.ts'
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { tolvanaMexico } from '../tolvanaMexico.ts'

/**
 * The spread stands last in the settings, so its three MX_ keys would win over the same keys
 * written above it. MX_APP_NAME_SHORT isn't among those three, which is why it is set by hand.
 */
export const metadata: EditionMetadata = {
  appId: 8,
  appName: 'orvel',
  appDisplayName: 'Orvel Pay',
  orgName: 'orvel',
  appCountries: ['AR', 'CA', 'GB', 'MT', 'MX', 'US'],
  accountRequiresAdminApproval: false,
  canHaveDebitCard: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#333333', dark: '#102a31', secondary: '#F5F5F5' },
    { main: '#223564', secondary: '#7FC8BD' },
  ),
  appSettings: brandSettings({
    APP_NAME: 'Orvel Pay',
    APP_NAME_LONG: 'Orvel Pay',
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    ADDRESS_LINE_1: '600 Orchard Quay, Floor 3',
    ADDRESS_LINE_2: 'Denver, CO 80202',
    SUPPORT_EMAIL: 'support@orvel.example',
    SUPPORT_EMAIL_DEBIT: 'cards@orvel.example',
    HELP_EMAIL: 'help@orvel.example',
    PHONE_NUMBER: '+1 (303) 555-0180',
    PHONE_NUMBER_DEBIT: '+1 (303) 555-0181',
    WEBSITE_URL: 'orvel.example',
    INVITE_URL: 'https://orvel.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/orvel',
    APP_IOS_URL: 'https://apps.example.com/ios/orvel',
    MX_APP_NAME_SHORT: 'Tolvana México',
    ...tolvanaMexico,
  }),
}
