import type { PageDefinition } from '../ui/pages/PageDefinition'

export const pageWalletPayBillsOrderRoute = '/wallet/pay-bills/id/:transID/order'

const importMain = () => import('./PayBillsFlowPage')

export const payBillsPages: readonly PageDefinition[] = [
  { route: pageWalletPayBillsOrderRoute, title: 'global.Payment Order', importMain, AppBar: null },
]
