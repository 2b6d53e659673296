/*
 * Turns the fixed pair of deposit and withdrawal into menu entries for one currency. The methods
 * open to the edition and currency decide whether an entry appears at all and which text it gets,
 * while the icon and route come from the pair itself.
 */
import type { MessageId } from '../../../../contract/MessageId'
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { DepositIcon, WithdrawIcon } from '../../../ui/controls/icons'
import type { Path } from '../../../ui/pages/Path'
import { depositRoute, withdrawRoute } from '../../accounts/balances/currencyRoutes'
import { cashMethodsFor } from './cashMethods'

export interface CashWay {
  readonly Icon: typeof DepositIcon
  readonly textId: MessageId
  readonly to: Path
  readonly isByBank: boolean
}

const ways = [
  {
    direction: 'deposit',
    Icon: DepositIcon,
    textId: 'global.Deposit',
    linkedAccountTextId: 'Deposit_Money_Linked_Account',
    routeIn: depositRoute,
  },
  {
    direction: 'withdraw',
    Icon: WithdrawIcon,
    textId: 'global.Withdraw',
    linkedAccountTextId: 'Withdraw_Money_Linked_Account',
    routeIn: withdrawRoute,
  },
] as const

/** The menu entries for deposits and withdrawals in this currency. */
export const cashWays = (
  metadata: Pick<EditionMetadata, 'allowPHPDepositAndWithdraw' | 'hasOnlyCash'>,
  currencyCode: string,
): readonly CashWay[] =>
  ways.flatMap(({ direction, Icon, linkedAccountTextId, routeIn, textId }) => {
    const methods = cashMethodsFor(metadata, direction, currencyCode)
    // An empty array makes `flatMap` drop the entry. This has to come before `every`, which is
    // true for an empty list and would present a direction without methods as a bank entry.
    if (methods.length === 0) return []
    const isByBank = methods.every(({ choice }) => choice === 'linkedBank')
    return { Icon, isByBank, textId: isByBank ? linkedAccountTextId : textId, to: routeIn(currencyCode) }
  })
