import { MoneyFlow } from '../money/flow/MoneyFlow'
import type { FlowStep } from '../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../ui/pages/withPageDefaults'
import { BillPaymentOrderStep } from './BillPaymentOrderStep'
import { pageWalletPayBillsOrderRoute } from './payBillsPages'

const steps: readonly FlowStep[] = [{ route: pageWalletPayBillsOrderRoute, Step: BillPaymentOrderStep }]

const PayBillsFlowPage = () => <MoneyFlow steps={steps} />

export default withPageDefaults({ containerWrap: false })(PayBillsFlowPage)
