import { type Context, type ReactNode, useContext, useEffect, useState } from 'react'
import { providedContext } from '../../core/contexts/providedContext'
import { FormStore } from './FormStore'

/**
 * Form values that the steps of one flow share. They are gone when the user leaves the flow, because the flow's page
 * contains the provider: `const SignUpInput = createInputContext<SignUpRecord>()`,
 * `<InputProvider context={SignUpInput} values={...}>`, and in each step
 * `useForm({ values: useStepInput(SignUpInput), ... })`.
 */
export const createInputContext = <Values extends object>() => providedContext<FormStore<Values>>()

export function InputProvider<Values extends object>(props: {
  readonly context: Context<FormStore<Values>>
  readonly values: Values
  readonly children: ReactNode
}) {
  const [store] = useState(() => new FormStore(props.values))
  return <props.context value={store}>{props.children}</props.context>
}

/** The shared values for a step's form. Removes the errors of the previous step. */
export function useStepInput<Values extends object>(context: Context<FormStore<Values>>) {
  const input = useContext(context)
  useEffect(() => input.setErrors([]), [input])
  return input
}
