/*
 * Describes the Quarrin edition as plain data. Its texts for Mexico aren't typed here but spread
 * in from tolvanaMexico, so an edit there also reaches the other editions that spread it.
 */
import type { EditionMetadata } from '../../contract/pageConfig.ts'
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { tolvanaMexico } from '../tolvanaMexico.ts'

/**
 * The spread has to stay inside the argument of brandSettings, so that the MX_ keys go through the
 * helper with the rest. Standing last, it would replace an MX_ key of the same name written above.
 */
export const metadata: EditionMetadata = {
  appId: 5,
  appName: 'quarrin',
  appDisplayName: 'Quarrin Staffing',
  orgName: 'quarrin',
  appCountries: ['US', 'MX'],
  accountRequiresAdminApproval: false,
  canHaveDebitCard: true,
  isTolvanaLicensee: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#A63F24', dark: '#742A17', secondary: '#FAEDE9' },
    { main: '#4A4238', secondary: '#F0B48A' },
  ),
  appSettings: brandSettings({
    APP_NAME: 'Quarrin Staffing',
    APP_NAME_LONG: 'Quarrin Staffing',
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    ADDRESS_LINE_1: '1400 Kiln Avenue, Suite 12',
    ADDRESS_LINE_2: 'Tucson, AZ 85701',
    SUPPORT_EMAIL: 'support@quarrin.example',
    SUPPORT_EMAIL_DEBIT: 'cards@quarrin.example',
    HELP_EMAIL: 'help@quarrin.example',
    PHONE_NUMBER: '+1 (520) 555-0150',
    PHONE_NUMBER_DEBIT: '+1 (520) 555-0151',
    WEBSITE_URL: 'quarrin.example',
    INVITE_URL: 'https://quarrin.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/quarrin',
    APP_IOS_URL: 'https://apps.example.com/ios/quarrin',
    ...tolvanaMexico,
  }),
}
