import Alert from '@mui/material/Alert'
import Stack from '@mui/material/Stack'
import { type KeyboardEvent, type ReactNode, useEffect, useRef } from 'react'
import { isPhoneShell } from '../../core/services/shell'
import { HiddenSubmit } from '../controls/HiddenSubmit'
import { LateAnswerRow } from '../pages/flow/LateAnswerRow'
import { useSubmitting } from '../pages/VisitContext'
import type { Form as FormModel } from './useForm'

interface Props {
  readonly form: Pick<FormModel<never>, 'generalErrorText' | 'submit' | 'validationErrors'>
  /** Lets a button outside the form submit it: `<Button type="submit" form={id}>`. */
  readonly id?: string
  readonly children: ReactNode
  /** The buttons. Errors that no field shows are directly above them. */
  readonly actions?: ReactNode
}

const textInputs =
  'input:not([hidden], [type=submit], [type=checkbox], [type=radio], :disabled), textarea:not([aria-hidden], :disabled)'

/** On a phone, the Enter key moves to the next field. In the last field, it submits the form. */
const moveToNextField = (event: KeyboardEvent<HTMLFormElement>) => {
  if (!isPhoneShell || event.key !== 'Enter' || !(event.target instanceof HTMLInputElement)) return
  const inputs = [...event.currentTarget.querySelectorAll<HTMLElement>(textInputs)]
  const next = inputs[inputs.indexOf(event.target) + 1]
  if (!next || !inputs.includes(event.target)) return
  event.preventDefault()
  next.focus()
}

/** Shows the fields and buttons of `useForm`, and all errors that no field shows. */
export function Form({ actions, children, form, id }: Props) {
  const element = useRef<HTMLFormElement>(null)
  const isSubmitting = useSubmitting()
  const hasErrors = form.validationErrors.length > 0

  // After a refusal, the first error gets the focus. The fields have lost it, because they were disabled.
  const wasSubmitting = useRef(false)
  useEffect(() => {
    if (wasSubmitting.current && !isSubmitting && hasErrors) {
      element.current?.querySelector<HTMLElement>('[aria-invalid=true], [role=alert]')?.focus()
    }
    wasSubmitting.current = isSubmitting
  }, [hasErrors, isSubmitting])

  return (
    <form
      id={id}
      ref={element}
      noValidate
      onKeyDown={moveToNextField}
      onSubmit={(event) => {
        event.preventDefault()
        void form.submit()
      }}
    >
      <Stack sx={{ gap: 1.5 }}>
        {children}
        <GeneralError form={form} />
        {actions && <LateAnswerRow />}
        {actions}
      </Stack>
      <HiddenSubmit />
    </form>
  )
}

/**
 * A component of its own, because it must be rendered after the fields. Only then is it known which errors they show.
 */
function GeneralError({ form }: Pick<Props, 'form'>) {
  const text = form.generalErrorText()
  return text ? (
    <Alert severity="error" tabIndex={-1} sx={{ whiteSpace: 'pre-line' }}>
      {text}
    </Alert>
  ) : null
}
