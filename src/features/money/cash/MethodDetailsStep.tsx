import { type ComponentType, lazy, Suspense, useContext, useEffect, useLayoutEffect, useState } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { useStore } from '../../../core/services/useStore'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { amountErrorKeys, firstErrorOf } from '../../../ui/forms/validationErrors'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { recoverFocus } from '../../../ui/pages/focusOnArrival'
import { historyEntry } from '../../../ui/pages/historyEntry'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { useWayBack } from '../../../ui/pages/useWayBack'
import { CashInput } from './CashInput'
import type { CashFlow } from './cashFlows'
import { type CashMethod, cashMethodAt } from './cashMethods'
import { ReturnToChoice, useChoicePath } from './ReturnToChoice'
import { SendAtOnceStep } from './SendAtOnceStep'
import { TransferStep } from './westernUnion/TransferStep'

export interface DetailsStepProps {
  readonly flow: CashFlow
}

const detailsSteps: Readonly<Record<NonNullable<CashMethod['details']>, ComponentType<DetailsStepProps>>> = {
  none: SendAtOnceStep,
  place: lazy(() => importWithRetry(() => import('./PlaceStep'))),
  receiver: lazy(() => importWithRetry(() => import('./westernUnion/ReceiverStep'))),
  transfer: TransferStep,
}

/** Refusals of the chosen amount or method. The details can't correct them. */
const choiceErrorKeys = [...amountErrorKeys, 'possibleDuplicate', 'thirdPartyAmountMismatch']

/** Asks for the details of the chosen method, then creates the deposit or withdrawal. */
export function MethodDetailsStep({ flow }: DetailsStepProps) {
  const params = useRouteParams()
  const input = useContext(CashInput)
  const { validationErrors, values } = useStore(input)
  const named = cashMethodAt(flow.direction, params)
  const edition = useContext(MetadataContext)
  const method = named?.isOffered(edition) ? named : undefined

  // Some of these steps have no Back button of their own, but the phone's Back button must work in all.
  useWayBack(true, useGoBack(useChoicePath(flow)), 'step')

  // Back from the confirmation opens the choice of the method. So does a reload, after which nothing is chosen.
  const [isOver] = useState(() => historyEntry().createdTransID !== undefined || values.subType === null)
  useLayoutEffect(() => {
    // The method in the URL counts as chosen, even if no step offers it.
    if (input.get().values.subType === null && method?.partner) {
      input.setValues({ subType: method.subType ?? null, partner: method.partner })
    }
  }, [input, method])

  const isRefused = firstErrorOf(validationErrors, choiceErrorKeys) !== undefined
  if (!method?.details || isOver || isRefused) return <ReturnToChoice flow={flow} />
  const Step = detailsSteps[method.details]
  return (
    <Suspense fallback={<LoadingStep />}>
      <Step flow={flow} />
    </Suspense>
  )
}

/** Shown while a step is loading. After that, the focus moves to the step. */
function LoadingStep() {
  useEffect(() => () => recoverFocus(null), [])
  return (
    <StepFrame>
      <CenteredSpinner />
    </StepFrame>
  )
}
