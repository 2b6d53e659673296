import type { PageDefinition } from '../../ui/pages/PageDefinition'

export const pageWalletDepositOrderRoute = '/wallet/deposit/id/:transID/order'

const importMain = () => import('./DepositFlowPage')

export const depositPages: readonly PageDefinition[] = [
  { route: pageWalletDepositOrderRoute, title: 'global.Deposit Order', importMain, AppBar: null },
]
