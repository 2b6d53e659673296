import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { TextField } from '../../ui/forms/TextField'
import type { FieldOptions, FieldProps } from '../../ui/forms/useForm'

const nameFields = [
  {
    field: 'name1',
    name: 'name.0',
    label: 'global.Legal_Name_0',
    autoComplete: 'given-name',
    helperText: <FormattedMessage id="Name_As_On_ID" />,
  },
  {
    field: 'name2',
    name: 'name.1',
    label: 'global.Legal_Name_1',
    autoComplete: 'additional-name',
    helperText: <FormattedMessage id="Optional" />,
  },
  {
    field: 'name3',
    name: 'name.2',
    label: 'global.Legal_Name_2',
    autoComplete: 'family-name',
    helperText: <FormattedMessage id="Name_As_On_ID" />,
  },
] as const

interface Props {
  /** The form that `useForm` returns if its values have these names. */
  readonly form: {
    readonly field: (name: 'name1' | 'name2' | 'name3', options: FieldOptions) => FieldProps
  }
  readonly disabled?: boolean
}

/** The user's own name, as the host and its partners need it. */
export const LegalNameFields = ({ disabled = false, form }: Props) =>
  nameFields.map(({ field, ...rest }) => {
    const bound = form.field(field, { checkOnLeave: true })
    return <TextField key={field} {...bound} {...rest} disabled={bound.disabled || disabled} />
  })
