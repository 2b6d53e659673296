import type { Path } from '../../ui/pages/Path'
import { depositRoute, withdrawRoute } from '../balances/currencyRoutes'

export interface CashWay {
  readonly textId: string
  readonly to: Path
}

export const cashWays = (currencyCode: string): readonly CashWay[] => [
  { textId: 'Deposit_Money_Linked_Account', to: depositRoute(currencyCode) },
  { textId: 'Withdraw_Money_Linked_Account', to: withdrawRoute(currencyCode) },
]
