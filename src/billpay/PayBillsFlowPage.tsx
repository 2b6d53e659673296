import { MoneyFlow } from '../money/flow/MoneyFlow'
import type { FlowStep } from '../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../ui/pages/withPageDefaults'
import { BillersProvider } from './BillersProvider'
import { BillInput, noBillValues } from './BillInput'
import { BillPaymentOrderStep } from './BillPaymentOrderStep'
import { pageWalletPayBillsOrderRoute } from './payBillsPages'

const steps: readonly FlowStep[] = [{ route: pageWalletPayBillsOrderRoute, Step: BillPaymentOrderStep }]

const PayBillsFlowPage = () => (
  <BillersProvider>
    <MoneyFlow steps={steps} input={{ context: BillInput, values: noBillValues }} />
  </BillersProvider>
)

export default withPageDefaults({ containerWrap: false })(PayBillsFlowPage)
