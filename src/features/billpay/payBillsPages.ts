import { stepsShownBy } from '../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../ui/pages/PageDefinition'

export const pageWalletPayBillsGeneralRoute = '/wallet/pay-bills/general'
export const pageWalletPayBillsAddVendorRoute = '/wallet/pay-bills/add-vendor'
export const pageWalletPayBillsAddVendorSelectRoute = '/wallet/pay-bills/add-vendor/select'
export const pageWalletPayBillsAddVendorSuccessRoute = '/wallet/pay-bills/add-vendor/success'
export const pageWalletPayBillsAddPayByCheckVendorRoute = '/wallet/pay-bills/add-vendor/pay-by-check'
export const pageWalletPayBillsAddPayByCheckVendorSuccessRoute =
  '/wallet/pay-bills/add-vendor/pay-by-check/success'
export const pageWalletPayBillsVendorRoute = '/wallet/pay-bills/vendor/:vendorId'
export const pageWalletPayBillsConfirmRoute = '/wallet/pay-bills/id/:transID/confirm'
export const pageWalletPayBillsOrderRoute = '/wallet/pay-bills/id/:transID/order'

const step = stepsShownBy(() => import('./PayBillsFlowPage'), { vendorId: '140' })

export const payBillsPages: readonly PageDefinition[] = [
  {
    ...step(pageWalletPayBillsGeneralRoute, 'Pay_Bills'),
    redirects: [{ from: '/wallet/pay-bills', to: pageWalletPayBillsGeneralRoute }],
  },
  step(pageWalletPayBillsAddVendorRoute, 'Add_Vendor'),
  step(pageWalletPayBillsAddVendorSelectRoute, 'Select_Vendor'),
  step(pageWalletPayBillsAddVendorSuccessRoute, 'Add_Vendor_Success'),
  step(pageWalletPayBillsAddPayByCheckVendorRoute, 'Pay_by_Check'),
  step(pageWalletPayBillsAddPayByCheckVendorSuccessRoute, 'Add_Vendor_Success'),
  step(pageWalletPayBillsVendorRoute, 'global.Vendor Payment'),
  step(pageWalletPayBillsConfirmRoute, 'global.Confirm Payment'),
  step(pageWalletPayBillsOrderRoute, 'global.Payment Order'),
]
