/*
 * Draws the page around a sign-up step: the app bar with title and progress, the step's content
 * and the buttons at the bottom. The country in the shared record decides through `stagesOf` which
 * stages there are, and the place of `stage` among them sets the progress.
 */
import Typography from '@mui/material/Typography'
import { type ReactNode, useContext } from 'react'
import { useStore } from '../../app/contexts/useStore'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { StepProgress } from '../../ui/controls/StepProgress'
import { AppBarNotchedWrapper } from '../../ui/layout/AppBarNotchedWrapper'
import { AppBarToolbar } from '../../ui/layout/AppBarToolbar'
import { PageMainContainer } from '../../ui/layout/PageMainContainer'
import { PageMainContainerWithBottomStepper } from '../../ui/layout/PageMainContainerWithBottomStepper'
import { PageTitleContext } from '../../ui/pages/PageTitleContext'
import { PageCloseButtonLinkSignIn } from '../signIn/PageCloseButtonLinkSignIn'
import { SignUpInput } from './SignUpInput'
import { type SignUpStage, stagesOf } from './signUpStages'

/** The id of every step's form, which the Next button submits. */
export const stepFormId = 'sign-up'

interface Props {
  readonly stage: SignUpStage
  readonly children: ReactNode
  /**
   * Rendered apart from `children`, so a submit button given here is outside the step's form and
   * has to name it by `stepFormId`.
   */
  readonly next?: ReactNode
  readonly previous?: ReactNode
  /** In place of the way to the sign-in page. */
  readonly leftAction?: ReactNode
}

export function SignUpStepFrame({ children, leftAction, next, previous, stage }: Props) {
  const title = useContext(PageTitleContext)
  const { values } = useStore(useContext(SignUpInput))
  // The step on show counts as done: a stage at index 1 of 4 gives 2 of 4. A stage that the
  // country's list lacks has index -1 and would show as 0.
  const stages = stagesOf(values.countryCode)
  return (
    <PageMainContainerWithBottomStepper
      appBar={
        <AppBarNotchedWrapper>
          <AppBarToolbar>
            {leftAction ?? <PageCloseButtonLinkSignIn />}
            <Typography id="sign-up-title" component="h1" variant="h4" sx={{ flexGrow: 1, minWidth: 0 }}>
              {title && <FormattedMessage id={title} />}
            </Typography>
          </AppBarToolbar>
          <PageMainContainer sx={{ pt: 0, pb: 1.5 }}>
            <StepProgress done={stages.indexOf(stage) + 1} total={stages.length} labelledBy="sign-up-title" />
          </PageMainContainer>
        </AppBarNotchedWrapper>
      }
      stepNext={next}
      stepPrev={previous}
    >
      <PageMainContainer>{children}</PageMainContainer>
    </PageMainContainerWithBottomStepper>
  )
}
