import { InputProvider } from '../../ui/forms/InputContext'
import type { FlowStep } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../money/flow/MoneyFlow'
import { CheckVendorStep } from './addVendor/CheckVendorStep'
import { NewVendorInput, noVendor } from './addVendor/NewVendorInput'
import { CheckVendorAddedStep, VendorAddedStep } from './addVendor/VendorAddedStep'
import { VendorSearchStep } from './addVendor/VendorSearchStep'
import { VendorSelectStep } from './addVendor/VendorSelectStep'
import { BillersProvider } from './BillersProvider'
import { BillersStep } from './BillersStep'
import { BillInput, noBillValues } from './BillInput'
import { BillPaymentConfirmStep } from './BillPaymentConfirmStep'
import { BillPaymentOrderStep } from './BillPaymentOrderStep'
import {
  pageWalletPayBillsAddPayByCheckVendorRoute,
  pageWalletPayBillsAddPayByCheckVendorSuccessRoute,
  pageWalletPayBillsAddVendorRoute,
  pageWalletPayBillsAddVendorSelectRoute,
  pageWalletPayBillsAddVendorSuccessRoute,
  pageWalletPayBillsConfirmRoute,
  pageWalletPayBillsGeneralRoute,
  pageWalletPayBillsOrderRoute,
  pageWalletPayBillsVendorRoute,
} from './payBillsPages'
import { VendorStep } from './VendorStep'

const steps: readonly FlowStep[] = [
  { route: pageWalletPayBillsGeneralRoute, Step: BillersStep },
  { route: pageWalletPayBillsAddVendorRoute, Step: VendorSearchStep },
  { route: pageWalletPayBillsAddVendorSelectRoute, Step: VendorSelectStep },
  { route: pageWalletPayBillsAddPayByCheckVendorRoute, Step: CheckVendorStep },
  { route: pageWalletPayBillsAddPayByCheckVendorSuccessRoute, Step: CheckVendorAddedStep },
  { route: pageWalletPayBillsAddVendorSuccessRoute, Step: VendorAddedStep },
  { route: pageWalletPayBillsVendorRoute, Step: VendorStep },
  { route: pageWalletPayBillsConfirmRoute, Step: BillPaymentConfirmStep },
  { route: pageWalletPayBillsOrderRoute, Step: BillPaymentOrderStep },
]

const PayBillsFlowPage = () => (
  <BillersProvider>
    <InputProvider context={NewVendorInput} values={{ ...noVendor, found: null }}>
      <MoneyFlow steps={steps} input={{ context: BillInput, values: noBillValues }} />
    </InputProvider>
  </BillersProvider>
)

export default withPageDefaults({ containerWrap: false })(PayBillsFlowPage)
