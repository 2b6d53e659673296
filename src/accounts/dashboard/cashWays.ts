/*
 * Works out the ways to pay in and out for one currency, at most one per direction.
 * `cashMethodsFor` tells which methods exist, and they decide whether a way appears and how it is
 * worded.
 */
import type { MessageId } from '../../../contract/MessageId'
import type { EditionMetadata } from '../../../contract/pageConfig'
import { cashMethodsFor } from '../../money/cash/cashMethods'
import type { Path } from '../../ui/pages/Path'
import { depositRoute, withdrawRoute } from '../balances/currencyRoutes'

export interface CashWay {
  readonly textId: MessageId
  readonly to: Path
}

/**
 * This order, deposit first, is also the order of the result.
 */
const ways = [
  {
    direction: 'deposit',
    textId: 'global.Deposit',
    linkedAccountTextId: 'Deposit_Money_Linked_Account',
    routeIn: depositRoute,
  },
  {
    direction: 'withdraw',
    textId: 'global.Withdraw',
    linkedAccountTextId: 'Withdraw_Money_Linked_Account',
    routeIn: withdrawRoute,
  },
] as const

/** Where money comes in and goes out in this currency, by a linked account or otherwise. */
export const cashWays = (
  metadata: Pick<EditionMetadata, 'allowPHPDepositAndWithdraw' | 'hasOnlyCash'>,
  currencyCode: string,
): readonly CashWay[] =>
  ways.flatMap(({ direction, linkedAccountTextId, routeIn, textId }) => {
    const methods = cashMethodsFor(metadata, direction, currencyCode)
    // Has to come before `every`, which is true for an empty list and would offer a linked account
    // where there is no method.
    if (methods.length === 0) return []
    const isLinked = methods.every(({ choice }) => choice === 'linkedBank')
    return { textId: isLinked ? linkedAccountTextId : textId, to: routeIn(currencyCode) }
  })
