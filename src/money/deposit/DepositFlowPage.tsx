import type { FlowStep } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { DepositOrderStep } from './DepositOrderStep'
import { pageWalletDepositOrderRoute } from './depositPages'

const steps: readonly FlowStep[] = [{ route: pageWalletDepositOrderRoute, Step: DepositOrderStep }]

const DepositFlowPage = () => <MoneyFlow steps={steps} />

export default withPageDefaults({ containerWrap: false })(DepositFlowPage)
