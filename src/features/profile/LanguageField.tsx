import { LOCALE_NAMES } from '../../locale/locales/localeNames'
import { negotiateLocale } from '../../locale/locales/negotiateLocale'
import { useLocale } from '../../locale/messages/MessagesContext'
import { SelectField } from '../../ui/forms/SelectField'
import type { FieldProps } from '../../ui/forms/useForm'

const options = Object.entries(LOCALE_NAMES).map(([value, label]) => ({ value, label }))

/** The language of the wallet. Until the user chooses one, this is the browser's language. */
export function LanguageField({
  value: localesPreferred,
  onChange,
  ...field
}: FieldProps<readonly string[]>) {
  const locale = useLocale()
  return (
    <SelectField
      {...field}
      label="global.Language"
      options={options}
      value={localesPreferred.length > 0 ? negotiateLocale({ localesPreferred }) : locale}
      onChange={(chosen) => onChange([chosen])}
    />
  )
}
