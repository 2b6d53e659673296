/*
 * Builds the withdrawal page from the common cash flow and its own receipt and facts.
 */
import { cashFlowPage } from '../cash/cashFlowPage'
import { cashFlows } from '../cash/cashFlows'
import { WithdrawMethodFacts } from './WithdrawMethodFacts'
import { WithdrawOrderStep } from './WithdrawOrderStep'

export default cashFlowPage(cashFlows.withdraw, WithdrawOrderStep, WithdrawMethodFacts)
