import { useEffect, useEffectEvent } from 'react'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import type { DetailsStepProps } from './MethodDetailsStep'
import { ReturnToChoice } from './ReturnToChoice'
import { useCashCall } from './useCashCall'

/** For methods without details: sends the request as soon as the step is shown. Errors are shown on the page before. */
export function SendAtOnceStep({ flow }: DetailsStepProps) {
  const { submit, validationErrors } = useCashCall(flow)
  const send = useEffectEvent(() => void submit())
  useEffect(() => {
    // React may run an effect twice. The timer makes sure that the request is sent once.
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
