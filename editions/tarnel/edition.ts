/*
 * Builds the Tarnel edition from its switches, colours and contact texts through describeEdition,
 * together with the logo and the invented people of the same folder.
 */
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

/**
 * brandThemes gets two colour sets here, while metadata.ts spells out a whole theme with the same
 * five colours. A new brand colour therefore has to be entered in both, and the green tones of
 * CardPicture.tsx are typed separately again.
 */
export const tarnel = describeEdition({
  appId: 4,
  appCountries: ['US', 'MX', 'CN'],
  defaultCurrency: 'USD',
  accountRequiresAdminApproval: false,
  canHaveDebitCard: true,
  isTolvanaLicensee: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#2C6A3C', dark: '#1D4828', secondary: '#E9F3EB' },
    { main: '#3B5363', secondary: '#B7D67A' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    DEBIT_CARD_NAME: 'Tarnel Staffing and Tolvana',
    ADDRESS_LINE_1: '75 Millrace Road',
    ADDRESS_LINE_2: 'Columbus, OH 43215',
    SUPPORT_EMAIL: 'support@tarnel.example',
    SUPPORT_EMAIL_DEBIT: 'cards@tarnel.example',
    HELP_EMAIL: 'help@tarnel.example',
    PHONE_NUMBER: '+1 (800) 555-0140',
    PHONE_NUMBER_DEBIT: '+1 (614) 555-0141',
    WEBSITE_URL: 'tarnel.example',
    INVITE_URL: 'https://tarnel.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/tarnel',
    APP_IOS_URL: 'https://apps.example.com/ios/tarnel',
  }),
  logo,
  people,
})
