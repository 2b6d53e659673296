/*
 * Binds the five send-money routes to their step components and runs them in one MoneyFlow. The
 * flow starts with noRecipient in RecipientInput, which the user, app picker and amount steps
 * share.
 */
import { noRecipient } from '../../contacts/find/Recipient'
import type { FlowStep } from '../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { RecipientInput } from '../flow/RecipientInput'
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

/**
 * The first three steps hand the recipient on through the context; the last two have a transID in
 * their route and work from the transaction instead. A new step needs an entry here and one in
 * sendMoneyPages.
 */
const steps: readonly FlowStep[] = [
  { route: pageWalletSendMoneyUserRoute, Step: SendMoneyUserStep },
  { route: pageWalletSendMoneyUserAppPickerRoute, Step: SendMoneyAppPickerStep },
  { route: pageWalletSendMoneyUserAmountRoute, Step: SendMoneyAmountStep },
  { route: pageWalletSendMoneyConfirmRoute, Step: SendMoneyConfirmStep },
  { route: pageWalletSendMoneyOrderRoute, Step: SendMoneyOrderStep },
]

const SendMoneyFlowPage = () => (
  <MoneyFlow steps={steps} input={{ context: RecipientInput, values: noRecipient }} />
)

/**
 * The default export is what importMain in sendMoneyPages loads.
 */
export default withPageDefaults({ containerWrap: false })(SendMoneyFlowPage)
