import { expressRouteReverse } from '../../../ui/pages/routes'

export const depositRoute = (currencyCode: string) =>
  expressRouteReverse('/wallet/deposit/currency/:currencyCode/general', { currencyCode })

export const withdrawRoute = (currencyCode: string) =>
  expressRouteReverse('/wallet/withdraw/currency/:currencyCode/general', { currencyCode })

export const convertRoute = (currencyCode: string) =>
  expressRouteReverse('/wallet/convert/currency/:currencyCode/flip/:flipDefault', {
    currencyCode,
    flipDefault: 0,
  })
