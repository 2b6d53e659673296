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

/** Address books put the country's code or a prefix of former years in front, which no top-up wants. */
const nationalNumber = (text: string) =>
  text.replace(/\D/g, '').replace(/^((00|011)?521?|01|04[45])(?=[2-9]\d{9}$)/, '')

/** A number that decides whose bill is paid. What people paste comes with spaces and hyphens. */
export function TypedTwice({ errorKeys = [], form, labels, name }: Props) {
  const isMobile = name === 'phoneNumber'
  const repetitionName =
    `confirm${name[0]?.toUpperCase()}${name.slice(1)}` as `confirm${Capitalize<NumberName>}`
  const repetition = form.field(repetitionName)
  const number = form.field(name, {
    errorKeys: [name, ...errorKeys],
    // A difference can be mended in either field.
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
