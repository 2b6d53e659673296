import { useEffect, useState } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ErrorRow } from '../../layout/ErrorRow'
import { useSubmitting } from '../VisitContext'

/** In ms: from then on people wonder whether anything happens, and press again. */
const patience = 8000

/** Says that the call of a step or form is still under way, once that takes long. */
export function LateAnswerRow() {
  const isSubmitting = useSubmitting()
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    if (!isSubmitting) return
    const timer = setTimeout(() => setLate(true), patience)
    return () => {
      clearTimeout(timer)
      setLate(false)
    }
  }, [isSubmitting])
  return <ErrorRow isInfo errorText={isLate && <FormattedMessage id="Answer_Is_Late" />} />
}
