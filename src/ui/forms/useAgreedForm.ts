import { useRef, useState } from 'react'
import type { FormOutcome } from './submitForm'
import { type FormOptions, useForm } from './useForm'

interface Options<Values, Request> extends FormOptions<Values, Request> {
  /** Runs before the question. The user is only asked if this ends with "done". */
  readonly prepare?: (request: Request) => Promise<FormOutcome> | FormOutcome
}

/**
 * A form for which the user must agree to something. The first press checks the values and asks, and Agree sends them.
 * After a lost answer, the next press sends the same values again without a question.
 */
export function useAgreedForm<Values extends object, Request = Values>({
  prepare,
  submit,
  ...options
}: Options<Values, Request>) {
  /** The request that the user is asked about. Agreeing to one request doesn't cover any other. */
  const [asked, setAsked] = useState<string | null>(null)
  const agreed = useRef<string | null>(null)

  const form = useForm<Values, Request>({
    ...options,
    submit: async (request, requestID) => {
      const question = JSON.stringify(request)
      if (agreed.current === question) {
        const outcome = await submit(request, requestID)
        if (outcome?.kind !== 'unanswered') agreed.current = null
        return outcome
      }
      const outcome = prepare ? await prepare(request) : ({ kind: 'done', value: null } as const)
      if (outcome?.kind === 'done') setAsked(question)
      return outcome
    },
  })

  const answer = (isAgreed: boolean) => {
    // The second of two quick presses: the question is already answered.
    if (asked === null) return
    agreed.current = isAgreed ? asked : null
    setAsked(null)
    if (isAgreed) void form.submit()
  }
  return {
    form,
    /** The props of the dialog that asks. */
    agreement: { open: asked !== null, onAgree: () => answer(true), onCancel: () => answer(false) },
  }
}
