/*
 * A currency field for forms: the form's field props pass straight through, and the options come
 * from `useCurrencyOptions` for the given country.
 */
import { SelectField } from '../../ui/forms/SelectField'
import type { FieldProps } from '../../ui/forms/useForm'
import { useCurrencyOptions } from './useCurrencyOptions'

interface Props extends FieldProps<string> {
  /** Users in Mexico choose from fewer. */
  readonly countryCode?: string
}

export const CurrencySelectField = ({ countryCode, ...field }: Props) => (
  <SelectField {...field} label="global.Currency" options={useCurrencyOptions(countryCode)} />
)
