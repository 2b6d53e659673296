import { useRef, useState } from 'react'
import type { FormOutcome } from './submitForm'
import { type FormOptions, useForm } from './useForm'

interface Options<Values, Request> extends FormOptions<Values, Request> {
  /** Goes before the question. Only when it ends with "done" is there something to agree to. */
  readonly prepare?: (request: Request) => Promise<FormOutcome> | FormOutcome
}

/**
 * A form whose user must agree to something before it is sent: the first press checks the values and asks, Agree sends
 * them. After a lost answer the next press sends them again without a question.
 */
export function useAgreedForm<Values extends object, Request = Values>({
  prepare,
  submit,
  ...options
}: Options<Values, Request>) {
  const [isAsking, setIsAsking] = useState(false)
  const hasAgreed = useRef(false)

  const form = useForm<Values, Request>({
    ...options,
    submit: async (request, requestID) => {
      if (hasAgreed.current) {
        const outcome = await submit(request, requestID)
        hasAgreed.current = outcome?.kind === 'unanswered'
        return outcome
      }
      const outcome = prepare ? await prepare(request) : ({ kind: 'done', value: null } as const)
      if (outcome?.kind === 'done') setIsAsking(true)
      return outcome
    },
  })

  const answer = (isAgreed: boolean) => {
    hasAgreed.current = isAgreed
    setIsAsking(false)
    if (isAgreed) void form.submit()
  }
  return {
    form,
    /** For the `AgreementDialog`. */
    agreement: { open: isAsking, onAgree: () => answer(true), onCancel: () => answer(false) },
  }
}
