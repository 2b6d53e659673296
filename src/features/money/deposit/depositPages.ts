import { PageBackButton } from '../../../ui/controls/PageBackButton'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { cashFlows } from '../cash/cashFlows'
import { cashPagesOf } from '../cash/cashPages'

export const depositPages: readonly PageDefinition[] = [
  ...cashPagesOf(cashFlows.deposit, () => import('./DepositFlowPage')),
  {
    route: '/wallet/instructions/deposit/currency/MXN',
    title: 'global.Deposit',
    importMain: () => import('./DepositInstructions'),
    AppBarIconElementLeft: PageBackButton,
  },
]
