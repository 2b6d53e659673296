import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ErrorRow } from '../../layout/ErrorRow'
import { useIsLate } from '../useIsLate'
import { useSubmitting } from '../VisitContext'

/** Says that the call of a step or form is still under way, once that takes long. */
export const LateAnswerRow = () => <LateRow isWaiting={useSubmitting()} />

export function LateRow({ isWaiting }: { readonly isWaiting: boolean }) {
  const isLate = useIsLate(isWaiting)
  return <ErrorRow isInfo errorText={isLate && <FormattedMessage id="Answer_Is_Late" />} />
}
