/*
 * Asks whom to send money to and picks the next step by what the search found. UserHandlePicker
 * works on the shared RecipientInput values and reports its find to goOn, which puts the handle
 * into the next route.
 */
import { useContext } from 'react'
import type { FoundUser } from '../../contacts/find/useFindUser'
import { UserHandlePicker } from '../../contacts/picker/UserHandlePicker'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { RecipientInput } from '../flow/RecipientInput'
import { pageWalletSendMoneyUserAmountRoute, pageWalletSendMoneyUserAppPickerRoute } from './sendMoneyPages'

/**
 * Ties the button in the frame to the picker's form, which does not contain it.
 */
const formId = 'wallet-send-money-user'

export function SendMoneyUserStep() {
  const [, navigate] = useLocation()
  const values = useContext(RecipientInput)

  const goOn = ({ counterParty, handle }: FoundUser) => {
    // A find with a counterParty is settled and goes straight to the amount; without one the user
    // first has to choose in the app picker.
    const route = counterParty ? pageWalletSendMoneyUserAmountRoute : pageWalletSendMoneyUserAppPickerRoute
    navigate(expressRouteReverse(route, { userHandle: handle }), { replace: true })
  }
  return (
    <StepFrame next={<StepperNextButton type="submit" form={formId} />}>
      <UserHandlePicker id={formId} flow="send-money" values={values} onFound={goOn} />
    </StepFrame>
  )
}
