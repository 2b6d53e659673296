import {
  APP_ID_CASEVAULT,
  APP_ID_LUMACRAFT,
  APP_ID_OBRIN,
  APP_ID_ORVEL,
  APP_ID_QUARRIN,
  APP_ID_TARNEL,
  APP_ID_TOLVANA,
} from './appIds'

type ByAppId = Readonly<Record<number, string>>

export const appDisplayNames: ByAppId = {
  [APP_ID_TOLVANA]: 'Tolvana',
  [APP_ID_OBRIN]: 'Obrin',
  [APP_ID_TARNEL]: 'Tarnel Staffing',
  [APP_ID_QUARRIN]: 'Quarrin Staffing',
  [APP_ID_LUMACRAFT]: 'Lumacraft',
  [APP_ID_ORVEL]: 'Orvel Pay',
  [APP_ID_CASEVAULT]: 'Casevault',
}

/** The currency that the dashboard shows first to a user who has none of their own. */
export const appDefaultCurrency: ByAppId = {
  [APP_ID_TOLVANA]: 'USD',
  [APP_ID_OBRIN]: 'PHP',
  [APP_ID_TARNEL]: 'USD',
  [APP_ID_ORVEL]: 'USD',
  [APP_ID_CASEVAULT]: 'USD',
}
