/*
 * Builds the Tolvana edition from its switches, colours and contact texts through describeEdition,
 * together with the logo and the invented people of the same folder.
 */
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

/**
 * The host tests depend on app ID 1: TestClient.signIn sends it with each sign-in, and the sign-up
 * tests use it too. Keep the two in step if it ever changes. The app name comes from the logo's
 * title, but the long name is typed here.
 */
export const tolvana = describeEdition({
  appId: 1,
  appCountries: ['US', 'MX', 'CA', 'GB', 'AR', 'MT'],
  defaultCurrency: 'USD',
  accountRequiresAdminApproval: false,
  canHaveDebitCard: true,
  canHaveChat: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#0F6B66', dark: '#0A4A47', secondary: '#E6F2F1' },
    { main: '#1F4E79', secondary: '#F2B84B' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
    APP_NAME_LONG: 'Tolvana USA, LLC',
    ONBOARDING_TAGLINE_KEY: 'Tagline_Main',
    ADDRESS_LINE_1: '210 Lantern Street, Suite 400',
    ADDRESS_LINE_2: 'San Antonio, TX 78205',
    SUPPORT_EMAIL: 'support@tolvana.example',
    SUPPORT_EMAIL_DEBIT: 'cards@tolvana.example',
    HELP_EMAIL: 'help@tolvana.example',
    PHONE_NUMBER: '+1 (800) 555-0110',
    PHONE_NUMBER_DEBIT: '+1 (210) 555-0111',
    WEBSITE_URL: 'tolvana.example',
    INVITE_URL: 'https://tolvana.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/tolvana',
    APP_IOS_URL: 'https://apps.example.com/ios/tolvana',
  }),
  logo,
  people,
})
