import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

export const lumacraft = describeEdition({
  appId: 6,
  appCountries: ['US', 'MX'],
  defaultCurrency: 'USD',
  accountRequiresAdminApproval: false,
  canHaveDebitCard: false,
  disablePayBills: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#6B3FA0', dark: '#4A2A72', secondary: '#F1EBF8' },
    { main: '#2F5D73', secondary: '#F3C969' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    ADDRESS_LINE_1: '9 Prism Yard',
    ADDRESS_LINE_2: 'Portland, OR 97209',
    SUPPORT_EMAIL: 'support@lumacraft.example',
    SUPPORT_EMAIL_DEBIT: 'cards@lumacraft.example',
    HELP_EMAIL: 'help@lumacraft.example',
    PHONE_NUMBER: '+1 (800) 555-0160',
    PHONE_NUMBER_DEBIT: '+1 (503) 555-0161',
    WEBSITE_URL: 'lumacraft.example',
    INVITE_URL: 'https://lumacraft.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/lumacraft',
    APP_IOS_URL: 'https://apps.example.com/ios/lumacraft',
  }),
  logo,
  people,
})
