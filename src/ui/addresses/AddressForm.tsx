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

/** What `useForm` gives when its values have addresses under this name. */
interface FormWith<Name extends string> {
  readonly validationErrors: ValidationErrors
  readonly field: (name: Name, options: FieldOptions) => FieldProps<AddressesByCountry>
}

type Props = {
  /** Nothing yet means the form that serves most countries. */
  readonly countryCode: string | undefined
  readonly disabled?: boolean
  /** Says what is wrong with a field when it is left, as it always does of a permanent address. */
  readonly checkOnLeave?: boolean
  /** The browser knows the user's own address, not that of somebody else. */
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
 * The address fields as people of the country know them: `<AddressForm form={form} countryCode={countryCode} />`. The
 * form's values hold `addressByCountry`, and its errors stand under "address"; with `permanent` they are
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
    // The texts of a permanent address are the same for all countries.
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
