import { expressRouteReverse } from './routes'

/** The page with the terms of service for a country. */
export const userAgreementOf = (countryCode: string) =>
  expressRouteReverse('/legal/:countryCode/user-agreement/:printPage?', { countryCode })
