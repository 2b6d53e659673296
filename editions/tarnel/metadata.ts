/*
 * Describes the Tarnel edition as plain data. Unlike the neighbouring editions, it writes its
 * theme and its texts for Mexico out in full, so changes to brandThemes or tolvanaMexico don't
 * reach it.
 */
import type { EditionMetadata } from '../../contract/pageConfig.ts'
import { brandSettings } from '../brandSettings.ts'

/**
 * In the palette, primary.light repeats primary.main, so both need the new value when the brand
 * colour changes. The MX_ names and address repeat those in tolvanaMexico, so a change of address
 * there has to be copied here by hand.
 */
export const metadata: EditionMetadata = {
  appId: 4,
  appName: 'tarnel',
  appDisplayName: 'Tarnel Staffing',
  orgName: 'tarnel',
  appCountries: ['US', 'MX', 'CN'],
  accountRequiresAdminApproval: false,
  canHaveDebitCard: true,
  isTolvanaLicensee: true,
  disabledCurrency: ['VND'],
  themes: {
    light: {
      typography: { h6: { color: '#000000' } },
      palette: {
        common: { black: '#333333' },
        primary: {
          light: '#2C6A3C',
          main: '#2C6A3C',
          dark: '#1D4828',
          secondary: '#E9F3EB',
        },
        secondary: { main: '#3B5363', secondary: '#B7D67A' },
      },
    },
  },
  appSettings: brandSettings({
    APP_NAME: 'Tarnel Staffing',
    APP_NAME_LONG: 'Tarnel Staffing',
    ONBOARDING_TAGLINE_KEY: 'Tagline_Other',
    ADDRESS_LINE_1: '75 Millrace Road',
    ADDRESS_LINE_2: 'Columbus, OH 43215',
    SUPPORT_EMAIL: 'support@tarnel.example',
    SUPPORT_EMAIL_DEBIT: 'cards@tarnel.example',
    HELP_EMAIL: 'help@tarnel.example',
    PHONE_NUMBER: '+1 (614) 555-0140',
    PHONE_NUMBER_DEBIT: '+1 (614) 555-0141',
    WEBSITE_URL: 'tarnel.example',
    INVITE_URL: 'https://tarnel.example/app',
    APP_ANDROID_URL: 'https://apps.example.com/android/tarnel',
    APP_IOS_URL: 'https://apps.example.com/ios/tarnel',
    MX_APP_NAME_SHORT: 'Tolvana México',
    MX_APP_NAME_LONG: 'Tolvana México, S.A. de C.V.',
    MX_ADDRESS_LINE_1: 'Calle del Faro 118, Piso 4',
    MX_ADDRESS_LINE_2: 'Monterrey, N.L. 64000',
  }),
}
