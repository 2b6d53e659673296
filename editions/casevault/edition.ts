import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

export const casevault = describeEdition({
  appId: 9,
  appCountries: ['US', 'MX'],
  defaultCurrency: 'USD',
  accountRequiresAdminApproval: false,
  accountsOpenedBy: 'lawFirm',
  hasLegalCases: true,
  canHaveDebitCard: true,
  canHaveChat: true,
  disablePayBills: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#12264A', dark: '#0B1830', secondary: '#E9EFF7' },
    { main: '#1F66C2', secondary: '#9CC3F5' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    ADDRESS_LINE_1: '32 Cloister Lane',
    ADDRESS_LINE_2: 'Richmond, VA 23219',
    SUPPORT_EMAIL: 'support@casevault.example',
    SUPPORT_EMAIL_DEBIT: 'cards@casevault.example',
    HELP_EMAIL: 'help@casevault.example',
    PHONE_NUMBER: '+1 (800) 555-0190',
    PHONE_NUMBER_DEBIT: '+1 (804) 555-0191',
    WEBSITE_URL: 'casevault.example',
    INVITE_URL: 'https://casevault.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/casevault',
    APP_IOS_URL: 'https://apps.example.com/ios/casevault',
  }),
  logo,
  people,
})
