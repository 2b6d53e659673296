import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { ID_SCAN_STATUS } from '../../identity/idScan/IdScan'
import { IdScanScreen } from '../../identity/idScan/IdScanScreens'
import { useIdScan } from '../../identity/idScan/useIdScan'
import { useSignUpInput } from './SignUpInput'
import { SignUpStepFrame } from './SignUpStepFrame'
import { pageUserSignUpAccountRoute, pageUserSignUpProfileRoute } from './signUpPages'

/** The user takes photos of an identity document. Its data are filled into the later steps. */
export function SignUpVerifyIdStep() {
  const [, navigate] = useLocation()
  const input = useSignUpInput()
  const flow = useIdScan(input)
  const { email, type } = input.get().values
  const { status } = flow.idScan
  if (!email) return <Redirect to={expressRouteReverse(pageUserSignUpAccountRoute, { type })} replace />

  const hasNext = status < ID_SCAN_STATUS.AWAITING_IDOLOGY_CONFIRM
  const nextPath = expressRouteReverse(pageUserSignUpProfileRoute, { type })
  return (
    <SignUpStepFrame
      stage="idScan"
      next={
        hasNext && (
          <StepperNextButton
            key={`next ${status}`}
            disabled={!flow.idScan.documentCountry}
            onClick={flow.proceed}
          />
        )
      }
      previous={
        status !== ID_SCAN_STATUS.AWAITING_IDOLOGY_CONFIRM && (
          <StepperBackButton
            key={`back ${status}`}
            onClick={hasNext && status > 0 ? flow.goBack : undefined}
          />
        )
      }
    >
      <IdScanScreen flow={flow} nextPath={nextPath} onContinue={() => navigate(nextPath)} />
    </SignUpStepFrame>
  )
}
