import { expressRouteReverse } from '../../../ui/pages/routes'

/** Where money of one currency is paid in. */
export const depositRoute = (currencyCode: string) =>
  expressRouteReverse('/wallet/deposit/currency/:currencyCode/general', { currencyCode })

/** Where it is paid out. */
export const withdrawRoute = (currencyCode: string) =>
  expressRouteReverse('/wallet/withdraw/currency/:currencyCode/general', { currencyCode })

/** Where it is changed into another currency. */
export const convertRoute = (currencyCode: string) =>
  expressRouteReverse('/wallet/convert/currency/:currencyCode/flip/:flipDefault', {
    currencyCode,
    flipDefault: 0,
  })
