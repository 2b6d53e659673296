import { cashFlowPage } from '../cash/cashFlowPage'
import { cashFlows } from '../cash/cashFlows'
import { DepositMethodFacts } from './DepositMethodFacts'
import { DepositOrderStep } from './DepositOrderStep'

export default cashFlowPage(cashFlows.deposit, DepositOrderStep, DepositMethodFacts)
