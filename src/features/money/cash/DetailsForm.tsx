/*
 * Lays out one step of a cash flow, whose body is either the caller's fields, a question for the
 * transaction reason, or a notice while `isSubmitting` is true. All three work on the one `form`,
 * so the reason is stored with the other values and is sent by the same `submit`.
 */
import type { ReactNode } from 'react'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Form } from '../../../ui/forms/Form'
import type { Form as FormModel } from '../../../ui/forms/useForm'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { useLocation } from '../../../ui/pages/router'
import { useSubmittingSoon } from '../../../ui/pages/VisitContext'
import { PartnerNotice } from '../../partners/PartnerNotice'
import type { CashValues } from './CashInput'
import type { CashFlow } from './cashFlows'
import { useChoicePath } from './ReturnToChoice'
import { TransactionReasonForm } from './westernUnion/TransactionReasonForm'

interface Props {
  /** The form's element id. */
  readonly id: string
  readonly flow: CashFlow
  /** The form that `useCashCall` returns. */
  readonly form: FormModel<CashValues>
  readonly children: ReactNode
}

/** The step that asks for the details of a partner's method. */
export function DetailsForm({ children, flow, form, id }: Props) {
  const [, navigate] = useLocation()
  const choicePath = useChoicePath(flow)
  const isSubmitting = useSubmittingSoon()
  // While submitting, the notice wins over the question, even if `needsTransactionReason` is still
  // set.
  const needsReason = form.values.needsTransactionReason && !isSubmitting
  // The Next button is outside the form element and finds it by this id. It must be the id of the
  // form that is rendered now, or the button would submit nothing.
  const formId = needsReason ? 'transaction-reason-form' : id
  return (
    <StepFrame
      previous={<StepperBackButton onClick={() => navigate(choicePath, { replace: true })} />}
      next={<StepperNextButton type="submit" form={formId} />}
    >
      {needsReason ? (
        <TransactionReasonForm id={formId} field={form.field('transactionReason')} onSubmit={form.submit} />
      ) : (
        <Form form={form} id={formId}>
          {isSubmitting ? <PartnerNotice /> : children}
        </Form>
      )}
    </StepFrame>
  )
}
