import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import type { FlowStep } from '../../../ui/pages/flow/MultiStepPage'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { ConvertConfirmStep } from './ConvertConfirmStep'
import { ConvertFormStep } from './ConvertFormStep'
import { ConvertInput } from './ConvertInput'
import { ConvertOrderStep } from './ConvertOrderStep'
import {
  pageWalletConvertConfirmRoute,
  pageWalletConvertInitiateRoute,
  pageWalletConvertOrderRoute,
} from './convertPages'
import { currenciesToConvert } from './currenciesToConvert'

const steps: readonly FlowStep[] = [
  { route: pageWalletConvertInitiateRoute, Step: ConvertFormStep },
  { route: pageWalletConvertConfirmRoute, Step: ConvertConfirmStep },
  { route: pageWalletConvertOrderRoute, Step: ConvertOrderStep },
]

function ConvertFlowPage() {
  const user = useContext(UserContext)
  const { accountID } = user.activeAccount
  const values = { accountID, amount: '', ...currenciesToConvert(user, useRouteParams()) }
  return <MoneyFlow steps={steps} input={{ context: ConvertInput, values }} />
}

export default withPageDefaults({ containerWrap: false })(ConvertFlowPage)
