/*
 * Connects the steps of a flow with their URLs and runs them in `MoneyFlow`, which gets
 * `CashInput` as the input they share. The first two routes name a currency, the last two the
 * transaction that exists by then.
 */
import type { ComponentType } from 'react'
import type { FlowStep } from '../../../ui/pages/flow/MultiStepPage'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { MoneyFlow } from '../flow/MoneyFlow'
import type { OrderRowsProps } from '../flow/OrderFrame'
import { CashConfirmStep } from './CashConfirmStep'
import { CashInput, noCashValues } from './CashInput'
import type { CashFlow } from './cashFlows'
import { MethodDetailsStep } from './MethodDetailsStep'
import { MethodStep } from './MethodStep'

/** Creates the page for deposits or withdrawals. `MethodFacts` shows where the money comes from or goes to. */
export const cashFlowPage = (
  flow: CashFlow,
  OrderStep: ComponentType,
  MethodFacts: ComponentType<OrderRowsProps>,
) => {
  const { base } = flow
  // The list is built once per page and not during a render. A new arrow function on each render
  // would be a new component type for React, which would mount the step again and lose its state.
  const steps: readonly FlowStep[] = [
    { route: `${base}/currency/:currencyCode/general`, Step: () => <MethodStep flow={flow} /> },
    {
      route: `${base}/currency/:currencyCode/details/type/:subType/:partner?`,
      // `MethodStep` builds its link from the same pattern, so the two must change together.
      Step: () => <MethodDetailsStep flow={flow} />,
    },
    { route: `${base}/id/:transID/confirm`, Step: () => <CashConfirmStep Facts={MethodFacts} flow={flow} /> },
    { route: `${base}/id/:transID/order`, Step: OrderStep },
  ]
  return withPageDefaults({ containerWrap: false })(() => (
    <MoneyFlow steps={steps} input={{ context: CashInput, values: noCashValues }} />
  ))
}
