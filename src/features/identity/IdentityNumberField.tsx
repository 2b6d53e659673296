import type { MessageId } from '../../../contract/MessageId'
import { DigitsField } from '../../ui/forms/DigitsField'
import { TextField } from '../../ui/forms/TextField'
import type { FieldProps } from '../../ui/forms/useForm'
import { maskIdentityNumber } from './maskIdentityNumber'

interface Props extends FieldProps {
  readonly label: MessageId
  /** The country that issues the number. The US Social Security number has nine digits, others may have letters. */
  readonly countryCode: string
}

/** A number that proves who the user is. Its first part is only visible while the user edits it. */
export function IdentityNumberField({ countryCode, ...props }: Props) {
  const common = {
    ...props,
    autoComplete: 'off',
    mask: (number: string) => maskIdentityNumber(number, countryCode),
  }
  return countryCode === 'US' ? <DigitsField {...common} maxDigits={9} /> : <TextField {...common} />
}
