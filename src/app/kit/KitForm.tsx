import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { BirthDateField } from '../../ui/forms/BirthDateField'
import { CurrencyTextField } from '../../ui/forms/CurrencyTextField'
import { DateField } from '../../ui/forms/DateField'
import { PasswordField } from '../../ui/forms/PasswordField'
import { PhoneNumberInputGroup } from '../../ui/forms/PhoneNumberInputGroup'
import { SelectField } from '../../ui/forms/SelectField'
import { TextField } from '../../ui/forms/TextField'
import { useSubmitting } from '../../ui/pages/VisitContext'
import { KitSection } from './KitSection'

const initialValues = {
  email: 'ana@example.com',
  wrong: 'ana@',
  password: 'secret',
  amount: '1250.00',
  currency: 'USD',
  callingCode: '1',
  number: '2015550123',
  born: '',
  from: '2026-01-31',
}

export function KitForm() {
  const disabled = useSubmitting()
  const [values, setValues] = useState(initialValues)
  const field = (name: keyof typeof initialValues) => ({
    name,
    disabled,
    value: values[name],
    onChange: (value: string) => setValues((before) => ({ ...before, [name]: value })),
  })
  return (
    <KitSection title="Fields">
      <Stack sx={{ gap: 1, width: '100%' }}>
        <TextField {...field('email')} label="global.Email_Address" type="email" />
        <TextField
          {...field('wrong')}
          errorText="This address is not complete"
          label="global.Email_Address"
        />
        <PasswordField {...field('password')} />
        <CurrencyTextField {...field('amount')} currencyCode={values.currency} />
        <SelectField
          {...field('currency')}
          label="global.Currency"
          options={['USD', 'MXN', 'PHP'].map((code) => ({ value: code, label: code }))}
        />
        <PhoneNumberInputGroup callingCode={field('callingCode')} countryCode="US" number={field('number')} />
        <BirthDateField {...field('born')} />
        <DateField {...field('from')} label="global.Date" />
      </Stack>
    </KitSection>
  )
}
