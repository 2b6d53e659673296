import type { PageDefinition } from '../ui/pages/PageDefinition'
import type { Route } from '../ui/pages/Route'

export const pageWalletPayBillsAddVendorRoute = '/wallet/pay-bills/add-vendor'
export const pageWalletPayBillsAddVendorSelectRoute = '/wallet/pay-bills/add-vendor/select'
export const pageWalletPayBillsAddVendorSuccessRoute = '/wallet/pay-bills/add-vendor/success'
export const pageWalletPayBillsAddPayByCheckVendorRoute = '/wallet/pay-bills/add-vendor/pay-by-check'
export const pageWalletPayBillsAddPayByCheckVendorSuccessRoute =
  '/wallet/pay-bills/add-vendor/pay-by-check/success'
export const pageWalletPayBillsOrderRoute = '/wallet/pay-bills/id/:transID/order'

const importMain = () => import('./PayBillsFlowPage')

const step = (route: Route, title: string): PageDefinition => ({ route, title, importMain, AppBar: null })

export const payBillsPages: readonly PageDefinition[] = [
  step(pageWalletPayBillsOrderRoute, 'global.Payment Order'),
]
