import { useContext } from 'react'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import type { RecipientFlow } from './RecipientFlow'
import { RecipientInput } from './RecipientInput'

export function RecipientAmountStep({ AmountForm, appPickerRoute, userRoute }: RecipientFlow) {
  const [, navigate] = useLocation()
  const { counterParty, counterPartyList } = useContext(RecipientInput).get().values
  const { userHandle = '' } = useRouteParams()
  // After a reload no recipient is chosen any more.
  if (!counterParty) return <Redirect replace to={userRoute} />

  const goBack = () => {
    const route = counterPartyList.length > 1 ? appPickerRoute : userRoute
    navigate(expressRouteReverse(route, { userHandle }), { replace: true })
  }
  return <AmountForm recipient={counterParty} userHandle={userHandle} onBack={goBack} />
}
