import { useEffect, useEffectEvent } from 'react'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import type { DetailsStepProps } from './MethodDetailsStep'
import { ReturnToChoice } from './ReturnToChoice'
import { useCashCall } from './useCashCall'

/** Nothing is left to be asked: sends what was chosen, once for each showing. What is wrong shows where it was chosen. */
export function SendAtOnceStep({ flow }: DetailsStepProps) {
  const { submit, validationErrors } = useCashCall(flow)
  const send = useEffectEvent(() => void submit())
  useEffect(() => {
    // An effect that is run twice sends once.
    const timer = setTimeout(send)
    return () => clearTimeout(timer)
  }, [])

  if (validationErrors.length > 0) return <ReturnToChoice flow={flow} />
  return (
    <StepFrame>
      <CenteredSpinner />
    </StepFrame>
  )
}
