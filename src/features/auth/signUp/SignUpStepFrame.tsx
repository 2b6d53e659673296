import { type ReactNode, useContext } from 'react'
import { useStore } from '../../../core/services/useStore'
import { PageMainContainer } from '../../../ui/layout/PageMainContainer'
import { PageMainContainerWithBottomStepper } from '../../../ui/layout/PageMainContainerWithBottomStepper'
import { StepAppBar } from '../../../ui/layout/StepAppBar'
import { PageTitleContext } from '../../../ui/pages/PageTitleContext'
import { PageCloseButtonLinkSignIn } from '../signIn/PageCloseButtonLinkSignIn'
import { SignUpInput } from './SignUpInput'
import { type SignUpStage, stagesOf } from './signUpStages'

/** The id of every step's form, which the Next button submits. */
export const stepFormId = 'sign-up'

interface Props {
  readonly stage: SignUpStage
  readonly children: ReactNode
  readonly next?: ReactNode
  readonly previous?: ReactNode
  /** Shown instead of the link to the sign-in page. */
  readonly leftAction?: ReactNode
}

export function SignUpStepFrame({ children, leftAction, next, previous, stage }: Props) {
  const title = useContext(PageTitleContext)
  const { values } = useStore(useContext(SignUpInput))
  const stages = stagesOf(values.countryCode)
  return (
    <PageMainContainerWithBottomStepper
      appBar={
        <StepAppBar
          title={title}
          leftAction={leftAction ?? <PageCloseButtonLinkSignIn />}
          progress={{ done: stages.indexOf(stage) + 1, total: stages.length }}
        />
      }
      stepNext={next}
      stepPrev={previous}
    >
      <PageMainContainer>{children}</PageMainContainer>
    </PageMainContainerWithBottomStepper>
  )
}
