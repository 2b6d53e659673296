/*
 * Builds the Obrin edition by handing its identity, feature switches, colours and contact texts to
 * describeEdition. The logo and the invented people come from the neighbouring modules and are
 * passed on unchanged.
 */
import { brandSettings } from '../brandSettings.ts'
import { brandThemes } from '../brandThemes.ts'
import { describeEdition } from '../describeEdition.ts'
import { logo } from './logo.ts'
import { people } from './people.ts'

/**
 * APP_NAME follows the logo's title, so changing that title renames the app here, while
 * metadata.ts has the name typed out. The app ID, countries and colours are typed out in both
 * places too, so change them together.
 */
export const obrin = describeEdition({
  appId: 2,
  appCountries: ['PH'],
  defaultCurrency: 'PHP',
  accountRequiresAdminApproval: true,
  canHaveDebitCard: false,
  allowPHPDepositAndWithdraw: true,
  hasOnlyCash: true,
  hasPartnerCountries: true,
  isHelpedByPhone: true,
  largeTransfersNeedCode: true,
  verifiesEmailFirst: true,
  disabledCurrency: ['VND'],
  themes: brandThemes(
    { main: '#1F4FBF', dark: '#16388A', secondary: '#E8EEFB' },
    { main: '#22356B', secondary: '#F6C344' },
  ),
  appSettings: brandSettings({
    APP_NAME: logo.title,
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
    // The app is not in the stores yet, so these links lead nowhere.
    APP_ANDROID_URL: '#',
    APP_IOS_URL: '#',
    MX_ADDRESS_LINE_1: '18 Sampaguita Avenue, 7th Floor',
    MX_ADDRESS_LINE_2: 'Barangay Mayumi, Makati City 1226',
  }),
  logo,
  people,
})
