import type { EditionMetadata } from '../../../contract/pageConfig'
import { cashMethodsFor } from '../../money/cash/cashMethods'
import type { Path } from '../../ui/pages/Path'
import { depositRoute, withdrawRoute } from '../balances/currencyRoutes'

export interface CashWay {
  readonly textId: string
  readonly to: Path
}

const ways = [
  { direction: 'deposit', textId: 'Deposit_Money_Linked_Account', routeIn: depositRoute },
  { direction: 'withdraw', textId: 'Withdraw_Money_Linked_Account', routeIn: withdrawRoute },
] as const

export const cashWays = (
  metadata: Pick<EditionMetadata, 'appId'>,
  currencyCode: string,
): readonly CashWay[] =>
  ways
    .filter(({ direction }) => cashMethodsFor(metadata, direction, currencyCode).length > 0)
    .map(({ routeIn, textId }) => ({ textId, to: routeIn(currencyCode) }))
