import { useContext, useState } from 'react'
import { EventsContext } from '../../../core/contexts/contexts'
import type { Outcome } from '../../../core/services/outcomeOf'
import { FormStore } from '../../../ui/forms/FormStore'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'

interface Calls {
  readonly confirmCode: (code: string, requestID: string) => Promise<FormOutcome>
  readonly requestCode: () => Promise<Outcome<unknown>>
}

/** The form for a code from a text message. `resend` requests another code. */
export function usePhoneCode({ confirmCode, requestCode }: Calls) {
  const events = useContext(EventsContext)
  // Both requests show their errors at the same field.
  const [values] = useState(() => new FormStore({ code: '' }))
  const common = { name: 'user.phone.verify', values }

  const form = useForm({
    ...common,
    validate: async (typed) => (await import('./validateCode')).validateCode(typed),
    submit: ({ code }, requestID) => confirmCode(code, requestID),
  })
  const sendCode = async () => {
    const outcome = await requestCode()
    if (outcome.kind === 'done') events.next({ name: 'user.phone.code.resend.success' })
    return outcome
  }
  const { submit: resend } = useForm({ ...common, submit: sendCode })

  /**
   * For a screen that opens with a new code. This isn't a submit, because users don't have to wait for it before they
   * enter the code.
   */
  const sendFirst = async () => {
    const outcome = await sendCode()
    if (outcome.kind !== 'done') {
      form.handleValidationError(outcome.kind === 'refused' ? outcome.error : null)
    }
  }
  return { form, resend, sendFirst }
}
