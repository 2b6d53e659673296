import { cashFlowPage } from '../cash/cashFlowPage'
import { cashFlows } from '../cash/cashFlows'
import { DepositOrderStep } from './DepositOrderStep'

export default cashFlowPage(cashFlows.deposit, DepositOrderStep)
