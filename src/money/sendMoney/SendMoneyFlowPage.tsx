import { noRecipient } from '../../contacts/find/Recipient'
import { InputProvider } from '../../ui/forms/InputContext'
import { MultiStepPage } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { RecipientInput } from '../flow/RecipientInput'
import { SecondFactorProvider } from '../flow/SecondFactor'
import { SendMoneyAmountStep } from './SendMoneyAmountStep'
import { SendMoneyAppPickerStep } from './SendMoneyAppPickerStep'
import { SendMoneyConfirmStep } from './SendMoneyConfirmStep'
import { SendMoneyOrderStep } from './SendMoneyOrderStep'
import { SendMoneyUserStep } from './SendMoneyUserStep'
import {
  pageWalletSendMoneyConfirmRoute,
  pageWalletSendMoneyOrderRoute,
  pageWalletSendMoneyUserAmountRoute,
  pageWalletSendMoneyUserAppPickerRoute,
  pageWalletSendMoneyUserRoute,
} from './sendMoneyPages'

const steps = [
  { route: pageWalletSendMoneyUserRoute, Step: SendMoneyUserStep },
  { route: pageWalletSendMoneyUserAppPickerRoute, Step: SendMoneyAppPickerStep },
  { route: pageWalletSendMoneyUserAmountRoute, Step: SendMoneyAmountStep },
  { route: pageWalletSendMoneyConfirmRoute, Step: SendMoneyConfirmStep },
  { route: pageWalletSendMoneyOrderRoute, Step: SendMoneyOrderStep },
]

/** From the recipient to the receipt. What the steps share ends with the flow. */
const SendMoneyFlowPage = () => (
  <InputProvider context={RecipientInput} values={noRecipient}>
    <SecondFactorProvider>
      <MultiStepPage steps={steps} />
    </SecondFactorProvider>
  </InputProvider>
)

export default withPageDefaults({ containerWrap: false })(SendMoneyFlowPage)
