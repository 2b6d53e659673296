import type { ReactNode } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LabelWithDetail } from '../../../ui/controls/LabelWithDetail'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { ErrorRow } from '../../../ui/layout/ErrorRow'
import { StepCancelAction } from '../../../ui/layout/StepCancelAction'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import type { Confirmation } from './useConfirmation'

interface Props {
  readonly confirmation: Confirmation
  readonly onBack: () => void
  readonly onCancel: () => void
  /** Another text for the Cancel button. */
  readonly cancelId?: MessageId
  /** Replaces the Confirm button. */
  readonly next?: ReactNode
  /** The details of the transaction, and the dialogs of the flow's gates. */
  readonly children: ReactNode
}

const stillOpenId = 'global.validation.default.transactionStillOpen.any.invalid'
const notCancelledId = 'global.validation.default.transactionNotCancelled.any.invalid'

/** Shows a transaction before the user confirms it. */
export const ConfirmFrame = ({ cancelId, children, confirmation, next, onBack, onCancel }: Props) => (
  <StepFrame
    rightAction={<StepCancelAction labelId={cancelId} onClick={onCancel} />}
    previous={<StepperBackButton onClick={onBack} />}
    next={
      next || (
        <StepperNextButton onClick={confirmation.confirm}>
          <FormattedMessage id="global.Confirm" />
        </StepperNextButton>
      )
    }
  >
    <ErrorRow
      errorText={
        confirmation.isRefused ? (
          <LabelWithDetail
            label={confirmation.errorText}
            detail={<FormattedMessage id={confirmation.hasCancelFailed ? notCancelledId : stillOpenId} />}
          />
        ) : (
          confirmation.errorText
        )
      }
      isInfo={confirmation.isUnknown}
    />
    {children}
  </StepFrame>
)
