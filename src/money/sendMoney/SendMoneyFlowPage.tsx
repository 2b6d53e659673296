import { useContext } from 'react'
import { UserContext } from '../../app/contexts/contexts'
import { noRecipient } from '../../contacts/find/Recipient'
import { InputProvider } from '../../ui/forms/InputContext'
import { type FlowStep, MultiStepPage } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { RecipientInput } from '../flow/RecipientInput'
import { SecondFactorProvider } from '../flow/SecondFactor'
import { userHasDebitActive } from '../flow/userHasDebitActive'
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
import { TransferInput } from './useSendMoney'

const steps: readonly FlowStep[] = [
  { route: pageWalletSendMoneyUserRoute, Step: SendMoneyUserStep },
  { route: pageWalletSendMoneyUserAppPickerRoute, Step: SendMoneyAppPickerStep },
  { route: pageWalletSendMoneyUserAmountRoute, Step: SendMoneyAmountStep },
  { route: pageWalletSendMoneyConfirmRoute, Step: SendMoneyConfirmStep },
  { route: pageWalletSendMoneyOrderRoute, Step: SendMoneyOrderStep },
]

/** From the recipient to the receipt. What the steps share ends with the flow. */
function SendMoneyFlowPage() {
  const user = useContext(UserContext)
  const currencyCode = userHasDebitActive(user) ? 'USD' : user.currency
  return (
    <InputProvider context={RecipientInput} values={noRecipient}>
      <InputProvider context={TransferInput} values={{ amount: '', currencyCode, message: '' }}>
        <SecondFactorProvider>
          <MultiStepPage steps={steps} />
        </SecondFactorProvider>
      </InputProvider>
    </InputProvider>
  )
}

export default withPageDefaults({ containerWrap: false })(SendMoneyFlowPage)
