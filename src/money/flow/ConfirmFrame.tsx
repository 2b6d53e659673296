import type { ReactNode } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { ErrorRow } from '../../ui/layout/ErrorRow'
import { StepCancelAction } from '../../ui/layout/StepCancelAction'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useSubmitting } from '../../ui/pages/VisitContext'
import type { Confirmation } from './useConfirmation'

interface Props {
  readonly confirmation: Confirmation
  readonly onBack: () => void
  readonly onCancel: () => void
  /** The rows, and the dialogs of the gates that the flow has. */
  readonly children: ReactNode
}

/** The last look at a transaction before it is accepted. */
export const ConfirmFrame = ({ children, confirmation, onBack, onCancel }: Props) => (
  <StepFrame
    rightAction={<StepCancelAction disabled={useSubmitting()} onClick={onCancel} />}
    previous={<StepperBackButton onClick={onBack} />}
    next={
      <StepperNextButton onClick={confirmation.confirm}>
        <FormattedMessage id="global.Confirm" />
      </StepperNextButton>
    }
  >
    <ErrorRow errorText={confirmation.errorText} isInfo={confirmation.isUnknown} />
    {children}
  </StepFrame>
)
