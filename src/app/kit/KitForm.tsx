import Box from '@mui/material/Box'
import { BirthDateField } from '../../ui/forms/BirthDateField'
import { CurrencyTextField } from '../../ui/forms/CurrencyTextField'
import { DateField } from '../../ui/forms/DateField'
import { DigitsField } from '../../ui/forms/DigitsField'
import { Form } from '../../ui/forms/Form'
import { PasswordField } from '../../ui/forms/PasswordField'
import { PhoneNumberInputGroup } from '../../ui/forms/PhoneNumberInputGroup'
import { SelectField } from '../../ui/forms/SelectField'
import { TextField } from '../../ui/forms/TextField'
import { useForm } from '../../ui/forms/useForm'
import { KitSection } from './KitSection'

const initialValues = {
  email: 'ana@example.com',
  street: '40 Mesquite',
  password: 'secret',
  amount: '1250.00',
  currency: 'USD',
  callingCode: '1',
  number: '2015550123',
  born: '',
  from: '2026-01-31',
  code: '123456',
  price: '20.00',
  hidden: '123456789',
  story: 'Sent on Friday.\nNot there on Monday.\nNobody answers.\nWhat now?',
}

/** Typed fields of all kinds. */
export function KitForm() {
  const form = useForm({ name: 'settings', values: initialValues, submit: async () => undefined })
  const { field, values } = form
  return (
    <KitSection title="Fields">
      <Box sx={{ width: '100%' }}>
        <Form form={form}>
          <TextField {...field('email')} label="global.Email_Address" type="email" />
          <TextField {...field('street')} errorText="This address is not complete" label={<>Street</>} />
          <PasswordField {...field('password')} />
          <CurrencyTextField {...field('amount')} currencyCode={values.currency} />
          <SelectField
            {...field('currency')}
            label="global.Currency"
            options={['USD', 'MXN', 'PHP'].map((code) => ({ value: code, label: code }))}
          />
          <PhoneNumberInputGroup
            callingCode={field('callingCode')}
            countryCode="US"
            number={field('number')}
          />
          <BirthDateField {...field('born')} />
          <DateField {...field('from')} label="global.Date" />
          <DigitsField {...field('code')} autoComplete="one-time-code" label="global.Verification Code" />
          <CurrencyTextField
            {...field('price')}
            id="price"
            currencyCode={values.currency}
            hideCurrencyCode
            isLarge
            label={<>Price</>}
          />
          <DigitsField
            {...field('hidden')}
            label={<>Social Security Number</>}
            mask={(digits) => `XXX-XX-${digits.slice(5)}`}
            maxDigits={9}
          />
          <TextField {...field('story')} label="global.Issue_Description" maxRows={3} />
        </Form>
      </Box>
    </KitSection>
  )
}
