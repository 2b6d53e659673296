import type { PageDefinition } from '../ui/pages/PageDefinition'
import type { Route } from '../ui/pages/Route'

export const pageWalletPayBillsAddVendorRoute = '/wallet/pay-bills/add-vendor'
export const pageWalletPayBillsAddVendorSelectRoute = '/wallet/pay-bills/add-vendor/select'
export const pageWalletPayBillsAddVendorSuccessRoute = '/wallet/pay-bills/add-vendor/success'
export const pageWalletPayBillsAddPayByCheckVendorRoute = '/wallet/pay-bills/add-vendor/pay-by-check'
export const pageWalletPayBillsAddPayByCheckVendorSuccessRoute =
  '/wallet/pay-bills/add-vendor/pay-by-check/success'
export const pageWalletPayBillsVendorRoute = '/wallet/pay-bills/vendor/:vendorId'
export const pageWalletPayBillsConfirmRoute = '/wallet/pay-bills/id/:transID/confirm'
export const pageWalletPayBillsOrderRoute = '/wallet/pay-bills/id/:transID/order'

const importMain = () => import('./PayBillsFlowPage')

const step = (route: Route, title: string): PageDefinition => ({
  route,
  title,
  importMain,
  AppBar: null,
  example: { vendorId: '140' },
})

export const payBillsPages: readonly PageDefinition[] = [
  step(pageWalletPayBillsVendorRoute, 'global.Vendor Payment'),
  step(pageWalletPayBillsConfirmRoute, 'global.Confirm Payment'),
  step(pageWalletPayBillsOrderRoute, 'global.Payment Order'),
]
