/*
 * Registers the receipt page of a money request, the one route here; its code is loaded on demand
 * and its title comes from orderTitleFor.
 */
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { orderTitleFor } from '../flow/orderTitleFor'

export const pageWalletRequestMoneyOrderRoute = '/wallet/request-money/id/:transID/order'

const importMain = () => import('./RequestMoneyFlowPage')

export const requestMoneyPages: readonly PageDefinition[] = [
  {
    route: pageWalletRequestMoneyOrderRoute,
    title: orderTitleFor('global.Money_Request'),
    importMain,
    AppBar: null,
  },
]
