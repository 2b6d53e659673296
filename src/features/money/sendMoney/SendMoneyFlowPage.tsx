/*
 * Joins the steps of sending money, from picking a recipient to the receipt, into one page with
 * shared input. The three recipient steps draw their routes, labels and amount form from one
 * object, while the confirmation and the receipt bring their own settings. The page itself only
 * works out the starting currency and hands steps and values to the flow.
 */
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import type { FlowStep } from '../../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { userHasDebitActive } from '../flow/userHasDebitActive'
import { RecipientAmountStep } from '../recipient/RecipientAmountStep'
import { RecipientAppPickerStep } from '../recipient/RecipientAppPickerStep'
import type { RecipientFlow } from '../recipient/RecipientFlow'
import { RecipientInput, recipientValues } from '../recipient/RecipientInput'
import { RecipientUserStep } from '../recipient/RecipientUserStep'
import { SendMoneyAmountForm } from './SendMoneyAmountForm'
import { SendMoneyConfirmStep } from './SendMoneyConfirmStep'
import { SendMoneyOrderStep } from './SendMoneyOrderStep'
import {
  pageWalletSendMoneyConfirmRoute,
  pageWalletSendMoneyOrderRoute,
  pageWalletSendMoneyUserAmountRoute,
  pageWalletSendMoneyUserAppPickerRoute,
  pageWalletSendMoneyUserRoute,
} from './sendMoneyPages'

/**
 * Spread as props into each of the three recipient steps, so a label or route changed here reaches
 * them all.
 */
const recipientFlow: RecipientFlow = {
  flow: 'send-money',
  userRoute: pageWalletSendMoneyUserRoute,
  appPickerRoute: pageWalletSendMoneyUserAppPickerRoute,
  amountRoute: pageWalletSendMoneyUserAmountRoute,
  userLabelId: 'global.To',
  formLabelId: 'Send_To',
  confirmationLabelId: 'Would_You_Like_To_Send_Money_To_User',
  AmountForm: SendMoneyAmountForm,
}

/**
 * Built once, outside the component, so the inline Step functions stay the same from render to
 * render. Created inside the page, they would be new component types each time, and React would
 * remount the step and drop its state.
 */
const steps: readonly FlowStep[] = [
  { route: pageWalletSendMoneyUserRoute, Step: () => <RecipientUserStep {...recipientFlow} /> },
  { route: pageWalletSendMoneyUserAppPickerRoute, Step: () => <RecipientAppPickerStep {...recipientFlow} /> },
  { route: pageWalletSendMoneyUserAmountRoute, Step: () => <RecipientAmountStep {...recipientFlow} /> },
  { route: pageWalletSendMoneyConfirmRoute, Step: SendMoneyConfirmStep },
  { route: pageWalletSendMoneyOrderRoute, Step: SendMoneyOrderStep },
]

function SendMoneyFlowPage() {
  const user = useContext(UserContext)
  // An active debit card overrides the user's own currency: a user with MXN and such a card still
  // starts with USD.
  const values = recipientValues(userHasDebitActive(user) ? 'USD' : user.currency)
  return <MoneyFlow steps={steps} input={{ context: RecipientInput, values }} />
}

export default withPageDefaults({ containerWrap: false })(SendMoneyFlowPage)
