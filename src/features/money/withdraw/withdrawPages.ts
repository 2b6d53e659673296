/*
 * Derives the withdrawal pages from the common cash flow definition.
 */
import { cashFlows } from '../cash/cashFlows'
import { cashPagesOf } from '../cash/cashPages'

export const withdrawPages = cashPagesOf(cashFlows.withdraw, () => import('./WithdrawFlowPage'))
