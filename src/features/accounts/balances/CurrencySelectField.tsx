import type { ReactNode } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { SelectField } from '../../../ui/forms/SelectField'
import type { FieldProps } from '../../../ui/forms/useForm'
import { useCurrencyOptions } from './useCurrencyOptions'

interface Props extends FieldProps<string> {
  /** For a second currency on the same page. */
  readonly id?: string
  /** Users in Mexico can choose from fewer currencies. */
  readonly countryCode?: string
  readonly label?: MessageId
  readonly helperText?: ReactNode
}

export const CurrencySelectField = ({ countryCode, label = 'global.Currency', ...field }: Props) => (
  <SelectField
    id="currency-select-field"
    {...field}
    label={label}
    options={useCurrencyOptions(countryCode, field.value)}
  />
)
