import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import type { FlowStep } from '../../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { RecipientAmountStep } from '../recipient/RecipientAmountStep'
import { RecipientAppPickerStep } from '../recipient/RecipientAppPickerStep'
import type { RecipientFlow } from '../recipient/RecipientFlow'
import { RecipientInput, recipientValues } from '../recipient/RecipientInput'
import { RecipientUserStep } from '../recipient/RecipientUserStep'
import { RequestMoneyAmountForm } from './RequestMoneyAmountForm'
import { RequestMoneyConfirmStep } from './RequestMoneyConfirmStep'
import { RequestMoneyOrderStep } from './RequestMoneyOrderStep'
import { RequestMoneyPendingStep } from './RequestMoneyPendingStep'
import { RequestMoneyRejectStep } from './RequestMoneyRejectStep'
import {
  pageWalletRequestMoneyConfirmRoute,
  pageWalletRequestMoneyOrderRoute,
  pageWalletRequestMoneyPendingRoute,
  pageWalletRequestMoneyRejectRoute,
  pageWalletRequestMoneyUserAmountRoute,
  pageWalletRequestMoneyUserAppPickerRoute,
  pageWalletRequestMoneyUserRoute,
} from './requestMoneyPages'

const recipientFlow: RecipientFlow = {
  flow: 'request-money',
  userRoute: pageWalletRequestMoneyUserRoute,
  appPickerRoute: pageWalletRequestMoneyUserAppPickerRoute,
  amountRoute: pageWalletRequestMoneyUserAmountRoute,
  userLabelId: 'Whom_To_Ask',
  formLabelId: 'Request_From',
  confirmationLabelId: 'Would_You_Like_To_Request_Money_From_User',
  AmountForm: RequestMoneyAmountForm,
}

const steps: readonly FlowStep[] = [
  { route: pageWalletRequestMoneyUserRoute, Step: () => <RecipientUserStep {...recipientFlow} /> },
  {
    route: pageWalletRequestMoneyUserAppPickerRoute,
    Step: () => <RecipientAppPickerStep {...recipientFlow} />,
  },
  { route: pageWalletRequestMoneyUserAmountRoute, Step: () => <RecipientAmountStep {...recipientFlow} /> },
  { route: pageWalletRequestMoneyConfirmRoute, Step: RequestMoneyConfirmStep },
  { route: pageWalletRequestMoneyPendingRoute, Step: RequestMoneyPendingStep },
  { route: pageWalletRequestMoneyRejectRoute, Step: RequestMoneyRejectStep },
  { route: pageWalletRequestMoneyOrderRoute, Step: RequestMoneyOrderStep },
]

function RequestMoneyFlowPage() {
  const user = useContext(UserContext)
  const values = recipientValues(user.currency)
  return <MoneyFlow steps={steps} input={{ context: RecipientInput, values }} />
}

export default withPageDefaults({ containerWrap: false })(RequestMoneyFlowPage)
