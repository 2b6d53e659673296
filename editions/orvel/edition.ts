/*
 * Builds the Orvel edition from its switches, colours and contact texts through describeEdition.
 * It adds the logo and the invented people from the modules next to it.
 */
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

/**
 * accountsOpenedBy is set here and has no counterpart in metadata.ts, and the same goes for
 * defaultCurrency and DEBIT_CARD_NAME. The long app name isn't passed, which leaves that key to
 * brandSettings.
 */
export const orvel = describeEdition({
  appId: 8,
  appCountries: ['AR', 'CA', 'GB', 'MT', 'MX', 'US'],
  defaultCurrency: 'USD',
  accountRequiresAdminApproval: false,
  accountsOpenedBy: 'employer',
  canHaveDebitCard: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#333333', dark: '#102a31', secondary: '#F5F5F5' },
    { main: '#223564', secondary: '#7FC8BD' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    DEBIT_CARD_NAME: 'Orvel Pay Visa®',
    ADDRESS_LINE_1: '600 Orchard Quay, Floor 3',
    ADDRESS_LINE_2: 'Denver, CO 80202',
    SUPPORT_EMAIL: 'support@orvel.example',
    SUPPORT_EMAIL_DEBIT: 'cards@orvel.example',
    HELP_EMAIL: 'help@orvel.example',
    PHONE_NUMBER: '+1 (800) 555-0180',
    PHONE_NUMBER_DEBIT: '+1 (303) 555-0181',
    WEBSITE_URL: 'orvel.example',
    INVITE_URL: 'https://orvel.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/orvel',
    APP_IOS_URL: 'https://apps.example.com/ios/orvel',
  }),
  logo,
  people,
})
