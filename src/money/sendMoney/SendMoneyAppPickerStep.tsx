/*
 * Lets the user choose among the recipients found for one handle, between the user step and the
 * amount step. The picker is given the user route and the texts; this step adds the navigation,
 * carrying the handle along in the route.
 */
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { RecipientAppPicker } from '../flow/RecipientAppPicker'
import { pageWalletSendMoneyUserAmountRoute, pageWalletSendMoneyUserRoute } from './sendMoneyPages'

export function SendMoneyAppPickerStep() {
  const [, navigate] = useLocation()
  const { userHandle = '' } = useRouteParams()
  const goBack = () => navigate(pageWalletSendMoneyUserRoute, { replace: true })
  // Passes on nothing but the handle. The amount step reads the recipient from RecipientInput and
  // redirects to the user step if none is there.
  const goOn = () =>
    navigate(expressRouteReverse(pageWalletSendMoneyUserAmountRoute, { userHandle }), { replace: true })

  return (
    <StepFrame previous={<StepperBackButton onClick={goBack} />} next={<StepperNextButton onClick={goOn} />}>
      <RecipientAppPicker
        formLabelId="Send_To"
        confirmationLabelId="Would_You_Like_To_Send_Money_To_User"
        userRoute={pageWalletSendMoneyUserRoute}
      />
    </StepFrame>
  )
}
