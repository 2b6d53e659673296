import { LOCALE_NAMES } from '../../locale/locales/localeNames'
import { negotiateLocale } from '../../locale/locales/negotiateLocale'
import { SelectField } from '../../ui/forms/SelectField'
import type { FieldProps } from '../../ui/forms/useForm'

const options = Object.entries(LOCALE_NAMES).map(([value, label]) => ({ value, label }))

/** The language of the wallet and of our messages to the user. */
export const LanguageField = ({
  value: localesPreferred,
  onChange,
  ...field
}: FieldProps<readonly string[]>) => (
  <SelectField
    {...field}
    id="language-select-field"
    label="global.Language"
    options={options}
    value={negotiateLocale({ localesPreferred })}
    onChange={(chosen) => onChange([chosen])}
  />
)
