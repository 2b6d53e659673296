import Box from '@mui/material/Box'
import Toolbar from '@mui/material/Toolbar'
import Typography from '@mui/material/Typography'
import { type ReactNode, useContext } from 'react'
import { useStore } from '../../app/contexts/useStore'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { StepProgress } from '../../ui/controls/StepProgress'
import { AppBarNotchedWrapper } from '../../ui/layout/AppBarNotchedWrapper'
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
  readonly next?: ReactNode
  readonly previous?: ReactNode
  /** In place of the way to the sign-in page. */
  readonly leftAction?: ReactNode
}

export function SignUpStepFrame({ children, leftAction, next, previous, stage }: Props) {
  const title = useContext(PageTitleContext)
  const { values } = useStore(useContext(SignUpInput))
  const stages = stagesOf(values.countryCode)
  return (
    <PageMainContainerWithBottomStepper
      appBar={
        <AppBarNotchedWrapper>
          <Box sx={{ width: '100%', maxWidth: 600, mx: 'auto' }}>
            <Toolbar sx={{ gap: 1 }}>
              {leftAction ?? <PageCloseButtonLinkSignIn />}
              <Typography id="sign-up-title" component="h1" variant="h4" noWrap sx={{ flexGrow: 1 }}>
                {title && <FormattedMessage id={title} />}
              </Typography>
            </Toolbar>
            <Box sx={{ px: { xs: 2, sm: 3 }, pb: 1.5 }}>
              <StepProgress
                done={stages.indexOf(stage) + 1}
                total={stages.length}
                labelledBy="sign-up-title"
              />
            </Box>
          </Box>
        </AppBarNotchedWrapper>
      }
      stepNext={next}
      stepPrev={previous}
    >
      <PageMainContainer>{children}</PageMainContainer>
    </PageMainContainerWithBottomStepper>
  )
}
