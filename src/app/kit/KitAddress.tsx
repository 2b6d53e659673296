/*
 * Shows the shared address fields in a working form that can be checked but sends nothing. The
 * chosen country decides which fields `AddressForm` draws and which schema `validate` applies. The
 * starting country comes from the page's `country` parameter, or is "US" without one.
 */
import Box from '@mui/material/Box'
import { AddressCountrySelectField } from '../../ui/addresses/AddressCountrySelectField'
import { AddressForm } from '../../ui/addresses/AddressForm'
import type { AddressesByCountry } from '../../ui/addresses/addressFields'
import { SubmitButton } from '../../ui/controls/SubmitButton'
import { Form } from '../../ui/forms/Form'
import { useForm } from '../../ui/forms/useForm'
import { KitSection } from './KitSection'

/**
 * Addresses are kept per country, so those typed for one country stay apart from those for
 * another.
 */
interface Values {
  readonly countryCode: string
  readonly addressByCountry: AddressesByCountry
}

/**
 * The schemas are imported only when a check runs, and both modules load side by side; later
 * checks get the modules already loaded.
 */
const validate = async ({ addressByCountry, countryCode }: Values) => {
  const [{ schemaValidator }, { addressSchemasByCountry }] = await Promise.all([
    import('../../ui/forms/schemaValidator'),
    import('../../ui/addresses/addressSchemas'),
  ])
  // With "US" and nothing typed yet, the lookup is undefined, the spread adds nothing, and `{
  // address: { countryCode: 'US' } }` is checked. A country without a schema falls back to an
  // empty object schema.
  return schemaValidator.validate(
    { address: { countryCode, ...addressByCountry[countryCode] } },
    schemaValidator.object({ address: addressSchemasByCountry[countryCode] ?? schemaValidator.object() }),
  )
}

/** The address fields that all forms share. */
export function KitAddress() {
  const form = useForm({
    name: 'settings',
    values: {
      countryCode: new URLSearchParams(location.search).get('country') ?? 'US',
      addressByCountry: {},
    },
    validate,
    // Does nothing on purpose: the button is there to bring up the validation errors.
    submit: async () => undefined,
  })
  return (
    <KitSection title="Address">
      <Box sx={{ width: '100%' }}>
        <Form form={form} actions={<SubmitButton>Check</SubmitButton>}>
          <AddressCountrySelectField {...form.field('countryCode')} />
          <AddressForm form={form} countryCode={form.values.countryCode} />
        </Form>
      </Box>
    </KitSection>
  )
}
