import type { ReactNode } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { SelectField } from '../../ui/forms/SelectField'
import type { FieldProps } from '../../ui/forms/useForm'
import { useCurrencyOptions } from './useCurrencyOptions'

interface Props extends FieldProps<string> {
  /** Users in Mexico choose from fewer. */
  readonly countryCode?: string
  readonly label?: ReactNode
}

export const CurrencySelectField = ({
  countryCode,
  label = <FormattedMessage id="global.Currency" />,
  ...rest
}: Props) => <SelectField {...rest} label={label} options={useCurrencyOptions(countryCode)} />
