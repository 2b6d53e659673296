import { useContext } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ErrorRow } from '../../layout/ErrorRow'
import { useIsLate } from '../useIsLate'
import { useCanLeave, useSubmitting, VisitContext } from '../VisitContext'

/** Says that a call takes long. After 30 seconds, also says that the user needn't wait for it. */
export function LateAnswerRow() {
  const { goesOnIfLeft } = useContext(VisitContext)
  const goesOnAlone = useCanLeave() && goesOnIfLeft()
  return (
    <LateRow isWaiting={useSubmitting()} textId={goesOnAlone ? 'Answer_Comes_Later' : 'Answer_Is_Late'} />
  )
}

interface Props {
  readonly isWaiting: boolean
  readonly textId?: 'Answer_Is_Late' | 'Answer_Comes_Later'
}

export function LateRow({ isWaiting, textId = 'Answer_Is_Late' }: Props) {
  const isLate = useIsLate(isWaiting)
  return <ErrorRow isInfo errorText={isLate && <FormattedMessage id={textId} />} />
}
