import { KnownText } from '../../locale/messages/KnownText'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { TextField } from '../../ui/forms/TextField'
import { useErrorText } from '../../ui/forms/useErrorText'
import type { FieldOptions, FieldProps } from '../../ui/forms/useForm'
import { firstErrorOf, type ValidationErrors } from '../../ui/forms/validationErrors'
import { AddressSubdivisionSelectField } from './AddressSubdivisionSelectField'
import {
  type AddressesByCountry,
  type AddressField,
  addressLayoutOf,
  addressLayouts,
  emptyAddress,
} from './addressFields'

/** What `useForm` returns if its values have addresses under this name. */
interface FormWith<Name extends string> {
  readonly validationErrors: ValidationErrors
  readonly field: (name: Name, options: FieldOptions) => FieldProps<AddressesByCountry>
}

type Props = {
  /** If missing, the form that most countries use is shown. */
  readonly countryCode: string | undefined
  readonly disabled?: boolean
  /** Checks each field when the user leaves it. Always on for a permanent address. */
  readonly checkOnLeave?: boolean
  /** Browsers fill in the user's own address, so turn this off for the address of another person. */
  readonly isOfUser?: boolean
} & (
  | { readonly permanent?: false; readonly form: FormWith<'addressByCountry'> }
  | { readonly permanent: true; readonly form: FormWith<'permanentAddressByCountry'> }
)

const labels = {
  line1: 'Line_1',
  line2: 'Line_2',
  locality: 'Locality',
  postcode: 'Postcode',
  regionCode: 'Region',
} as const satisfies Readonly<Record<AddressField, string>>

const fillsIn = {
  line1: 'address-line1',
  line2: 'address-line2',
  locality: 'address-level2',
  postcode: 'postal-code',
  regionCode: 'address-level1',
} as const satisfies Readonly<Record<AddressField, string>>

const examples: Readonly<Record<string, string>> = {
  'AR.postcode': 'B1828HKH',
  'AR.locality': 'Lomas de Zamora',
}

/**
 * The address fields that are usual in a country: `<AddressForm form={form} countryCode={countryCode} />`. The form's
 * values must contain `addressByCountry`, and the keys of its errors begin with "address". With `permanent`, these are
 * `permanentAddressByCountry` and "kyc.permanentAddress".
 */
export function AddressForm(props: Props) {
  const { disabled = false, form, isOfUser = true, permanent = false, checkOnLeave = permanent } = props
  const countryCode = props.countryCode || 'US'
  const layout = addressLayoutOf(props.countryCode)
  const formatMessage = useFormatMessage()
  const textOf = useErrorText(`address.country.${layout}`)

  const bind = (field: AddressField) => {
    const errorKey = `${permanent ? 'kyc.permanentAddress' : 'address'}.${field}`
    const options = { errorKeys: [errorKey], checkOnLeave }
    const all = props.permanent
      ? props.form.field('permanentAddressByCountry', options)
      : props.form.field('addressByCountry', options)
    const address = all.value[countryCode] ?? emptyAddress
    const error = firstErrorOf(form.validationErrors, [errorKey])
    // Errors in a permanent address have the same text for all countries.
    const textName = permanent ? `permanent${field.charAt(0).toUpperCase()}${field.slice(1)}` : field
    return {
      ...all,
      name: `${all.name}.${layout}.${field}`,
      label: (
        <KnownText
          id={`address.country.${layout}.${permanent ? 'permanent' : 'current'}.${labels[field]}`}
          otherwise=""
        />
      ),
      value: address[field],
      onChange: (value: string) =>
        all.onChange({ ...all.value, [countryCode]: { ...address, [field]: value } }),
      errorText: error && textOf({ ...error, path: [textName] }),
      disabled: all.disabled || disabled,
      autoComplete: isOfUser ? fillsIn[field] : 'off',
    }
  }

  return addressLayouts[layout].map((field) => {
    if (field === 'regionCode') {
      return <AddressSubdivisionSelectField key={field} {...bind(field)} countryCode={countryCode} />
    }
    const example = examples[`${layout}.${field}`]
    return (
      <TextField
        key={field}
        {...bind(field)}
        placeholder={example && formatMessage('global.e.g. {text}', { text: example })}
      />
    )
  })
}
