import { useContext } from 'react'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import type { FoundUser } from '../../contacts/find/useFindUser'
import { UserHandlePicker } from '../../contacts/picker/UserHandlePicker'
import type { RecipientFlow } from './RecipientFlow'
import { RecipientInput } from './RecipientInput'

export function RecipientUserStep({ amountRoute, appPickerRoute, flow, userLabelId }: RecipientFlow) {
  const [, navigate] = useLocation()
  const values = useContext(RecipientInput)
  const formId = `wallet-${flow}-user`

  const goOn = ({ counterParty, handle }: FoundUser): undefined => {
    const route = counterParty ? amountRoute : appPickerRoute
    navigate(expressRouteReverse(route, { userHandle: handle }), { replace: true })
  }
  return (
    <StepFrame next={<StepperNextButton type="submit" form={formId} />}>
      <UserHandlePicker
        id={formId}
        labelId={userLabelId}
        ownHandleTextId={`global.validation.wallet.${flow}.user.sessionUserId.any.invalid`}
        values={values}
        onFound={goOn}
      />
    </StepFrame>
  )
}
