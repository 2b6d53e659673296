import type { MessageId } from '../../../contract/MessageId'
import { TextField } from '../../ui/forms/TextField'
import type { Form } from '../../ui/forms/useForm'
import type { BillValues } from './BillInput'

type NumberName = 'accountNumber' | 'billNumber' | 'phoneNumber'

interface Props {
  readonly form: Form<BillValues>
  readonly name: NumberName
  /** Message ids of the number and its repetition. */
  readonly labels: readonly [MessageId, MessageId]
  readonly errorKeys?: readonly string[]
}

const lettersAndDigits = (text: string) => text.replace(/[^a-z\d]/gi, '')

/**
 * Removes the calling code and old Mexican dialling prefixes. Numbers from address books have them, but top-ups don't
 * accept them.
 */
const nationalNumber = (text: string) =>
  text.replace(/\D/g, '').replace(/^((00|011)?521?|01|04[45])(?=[2-9]\d{9}$)/, '')

/** Asks twice for a number that decides whose bill is paid. Removes the spaces and hyphens of pasted numbers. */
export function TypedTwice({ errorKeys = [], form, labels, name }: Props) {
  const isMobile = name === 'phoneNumber'
  const repetitionName =
    `confirm${name[0]?.toUpperCase()}${name.slice(1)}` as `confirm${Capitalize<NumberName>}`
  const repetition = form.field(repetitionName)
  const number = form.field(name, {
    errorKeys: [name, ...errorKeys],
    // If the two numbers differ, the user can correct either field.
    decides: repetition.errorText ? [repetitionName] : [],
  })
  return [number, repetition].map((field, index) => (
    <TextField
      key={field.name}
      {...field}
      label={labels[index ? 1 : 0]}
      autoComplete="off"
      inputMode={isMobile ? 'tel' : 'text'}
      onChange={(text) => field.onChange((isMobile ? nationalNumber : lettersAndDigits)(text))}
    />
  ))
}
