import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

export const pageWalletConvertInitiateRoute = '/wallet/convert/currency/:currencyCode/flip/:flipDefault'
export const pageWalletConvertConfirmRoute = '/wallet/convert/id/:transID/confirm'
export const pageWalletConvertOrderRoute = '/wallet/convert/id/:transID/order'

const step = stepsShownBy(() => import('./ConvertFlowPage'), { currencyCode: 'MXN', flipDefault: '0' })

export const convertPages: readonly PageDefinition[] = [
  step(pageWalletConvertInitiateRoute, 'global.Convert'),
  step(pageWalletConvertConfirmRoute, 'global.Confirm Conversion'),
  step(pageWalletConvertOrderRoute, 'global.Conversion Order'),
]
