/*
 * Runs the transfer between the user's own accounts as a flow of form, confirmation and receipt.
 * It suggests a paying and a receiving account, taking the one named in the address into account,
 * and gives them to the flow as starting values that the form then reads from the shared input.
 */
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import type { FlowStep } from '../../../ui/pages/flow/MultiStepPage'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import { getSubAccountTransferList } from './getSubAccountTransferList'
import { SubAccountTransferConfirmStep } from './SubAccountTransferConfirmStep'
import { SubAccountTransferFormStep } from './SubAccountTransferFormStep'
import { SubAccountTransferInput } from './SubAccountTransferInput'
import { SubAccountTransferOrderStep } from './SubAccountTransferOrderStep'
import {
  pageWalletSubaccountTransferConfirmRoute,
  pageWalletSubaccountTransferOrderRoute,
  pageWalletSubaccountTransferRoute,
} from './subAccountTransferPages'

const steps: readonly FlowStep[] = [
  { route: pageWalletSubaccountTransferRoute, Step: SubAccountTransferFormStep },
  { route: pageWalletSubaccountTransferConfirmRoute, Step: SubAccountTransferConfirmStep },
  { route: pageWalletSubaccountTransferOrderRoute, Step: SubAccountTransferOrderStep },
]

function SubAccountTransferFlowPage() {
  const params = useRouteParams()
  // The address may lack toAccount. Number(undefined) is NaN, which equals no account id, so the
  // suggestion then rests on the user's accounts alone.
  const [fromAccount, toAccount] = getSubAccountTransferList(
    useContext(UserContext),
    Number(params.toAccount),
  )
  // The amount starts as text, since an empty field has to differ from a typed 0.
  const values = { amount: '', currencyCode: 'USD', fromAccount, toAccount }
  return <MoneyFlow steps={steps} input={{ context: SubAccountTransferInput, values, isKept: true }} />
}

export default withPageDefaults({ containerWrap: false })(SubAccountTransferFlowPage)
