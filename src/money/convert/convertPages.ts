import type { MessageId } from '../../../contract/MessageId'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import type { Route } from '../../ui/pages/Route'

export const pageWalletConvertInitiateRoute = '/wallet/convert/currency/:currencyCode/flip/:flipDefault'
export const pageWalletConvertConfirmRoute = '/wallet/convert/id/:transID/confirm'
export const pageWalletConvertOrderRoute = '/wallet/convert/id/:transID/order'

const importMain = () => import('./ConvertFlowPage')

const step = (route: Route, title: MessageId): PageDefinition => ({
  route,
  title,
  importMain,
  AppBar: null,
  example: { currencyCode: 'MXN', flipDefault: '0' },
})

export const convertPages: readonly PageDefinition[] = [
  step(pageWalletConvertInitiateRoute, 'global.Convert'),
  step(pageWalletConvertConfirmRoute, 'global.Confirm Conversion'),
  step(pageWalletConvertOrderRoute, 'global.Conversion Order'),
]
