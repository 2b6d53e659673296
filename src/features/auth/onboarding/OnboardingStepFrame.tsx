/*
 * Gives each onboarding step the same surroundings: the app bar with its progress, an introduction
 * above the content, and the Back and Next buttons. Next finds the step's form by its id, so a
 * step has to give its form `stepFormId`, or the button would submit nothing.
 */
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { PageMainContainer } from '../../../ui/layout/PageMainContainer'
import { PageMainContainerWithBottomStepper } from '../../../ui/layout/PageMainContainerWithBottomStepper'
import { StepAppBar } from '../../../ui/layout/StepAppBar'

/** The id of every step's form, which the Next button submits. */
export const stepFormId = 'onboarding'

interface Props {
  /** Which of the three steps this is. */
  readonly step: 1 | 2 | 3
  readonly introId: MessageId
  /**
   * Fills placeholders in the intro text, as `appName` does in the first step.
   */
  readonly introValues?: Readonly<Record<string, string>>
  readonly children: ReactNode
  /**
   * Takes the place of the usual Back button. The first step passes one that leaves onboarding.
   */
  readonly previous?: ReactNode
}

export const OnboardingStepFrame = ({ children, introId, introValues, previous, step }: Props) => (
  <PageMainContainerWithBottomStepper
    appBar={<StepAppBar title="global.Hello" progress={{ done: step, total: 3 }} />}
    stepNext={<StepperNextButton form={stepFormId} type="submit" />}
    stepPrev={previous ?? <StepperBackButton />}
  >
    <PageMainContainer>
      <Typography sx={{ mb: 3 }}>
        <FormattedMessage id={introId} values={introValues} />
      </Typography>
      {children}
    </PageMainContainer>
  </PageMainContainerWithBottomStepper>
)
