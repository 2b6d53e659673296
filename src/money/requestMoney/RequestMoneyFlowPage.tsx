import type { FlowStep } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { RequestMoneyOrderStep } from './RequestMoneyOrderStep'
import { pageWalletRequestMoneyOrderRoute } from './requestMoneyPages'

const steps: readonly FlowStep[] = [{ route: pageWalletRequestMoneyOrderRoute, Step: RequestMoneyOrderStep }]

const RequestMoneyFlowPage = () => <MoneyFlow steps={steps} />

export default withPageDefaults({ containerWrap: false })(RequestMoneyFlowPage)
