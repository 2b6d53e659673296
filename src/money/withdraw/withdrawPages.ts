import type { PageDefinition } from '../../ui/pages/PageDefinition'

export const pageWalletWithdrawOrderRoute = '/wallet/withdraw/id/:transID/order'

const importMain = () => import('./WithdrawFlowPage')

export const withdrawPages: readonly PageDefinition[] = [
  { route: pageWalletWithdrawOrderRoute, title: 'global.Withdrawal Order', importMain, AppBar: null },
]
