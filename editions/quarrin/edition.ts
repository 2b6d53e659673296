/*
 * Builds the Quarrin edition from its switches, colours and contact texts through describeEdition,
 * together with the logo and the invented people of the same folder.
 */
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

/**
 * isTolvanaLicensee is also set in metadata.ts, so a change to it belongs in both places. The name
 * on the debit card is given only here, and the app name is read from the logo's title instead of
 * being typed.
 */
export const quarrin = describeEdition({
  appId: 5,
  appCountries: ['US', 'MX'],
  defaultCurrency: 'USD',
  accountRequiresAdminApproval: false,
  canHaveDebitCard: true,
  isTolvanaLicensee: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#A63F24', dark: '#742A17', secondary: '#FAEDE9' },
    { main: '#4A4238', secondary: '#F0B48A' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    DEBIT_CARD_NAME: 'Quarrin Staffing and Tolvana',
    ADDRESS_LINE_1: '1400 Kiln Avenue, Suite 12',
    ADDRESS_LINE_2: 'Tucson, AZ 85701',
    SUPPORT_EMAIL: 'support@quarrin.example',
    SUPPORT_EMAIL_DEBIT: 'cards@quarrin.example',
    HELP_EMAIL: 'help@quarrin.example',
    PHONE_NUMBER: '+1 (800) 555-0150',
    PHONE_NUMBER_DEBIT: '+1 (520) 555-0151',
    WEBSITE_URL: 'quarrin.example',
    INVITE_URL: 'https://quarrin.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/quarrin',
    APP_IOS_URL: 'https://apps.example.com/ios/quarrin',
  }),
  logo,
  people,
})
