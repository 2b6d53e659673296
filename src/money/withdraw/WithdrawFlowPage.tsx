/*
 * Runs the withdrawal receipt as a flow of a single step; it needs no shared input, so MoneyFlow
 * gets the steps alone.
 */
import type { FlowStep } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { WithdrawOrderStep } from './WithdrawOrderStep'
import { pageWalletWithdrawOrderRoute } from './withdrawPages'

const steps: readonly FlowStep[] = [{ route: pageWalletWithdrawOrderRoute, Step: WithdrawOrderStep }]

const WithdrawFlowPage = () => <MoneyFlow steps={steps} />

export default withPageDefaults({ containerWrap: false })(WithdrawFlowPage)
