import { useState } from 'react'
import { AddressCountrySelectField } from '../../../ui/addresses/AddressCountrySelectField'
import { AddressForm } from '../../../ui/addresses/AddressForm'
import { emptyAddress } from '../../../ui/addresses/addressFields'
import { CheckboxField } from '../../../ui/forms/CheckboxField'
import { type KycForm, kycField } from './KycForm'

/** The user's permanent address. It is often the same as the current address, which was asked before. */
export function KycPermanentAddressFields({ form }: { readonly form: KycForm }) {
  const [isCopied, setCopied] = useState(false)
  const { addressByCountry, countryCode, permanentCountryCode } = form.values
  const country = kycField(form, 'permanentCountryCode', 'permanentAddress.countryCode')
  const addresses = kycField(form, 'permanentAddressByCountry', 'permanentAddress')

  const copy = (shouldCopy: boolean) => {
    setCopied(shouldCopy)
    const target = shouldCopy ? countryCode : permanentCountryCode
    const address = (shouldCopy && addressByCountry[countryCode]) || emptyAddress
    form.setValues({ permanentCountryCode: target })
    addresses.onChange({ ...addresses.value, [target]: address })
  }

  return (
    <>
      <CheckboxField
        name="copy-address"
        label="Copy_From_Current_Address"
        disabled={addresses.disabled}
        value={isCopied}
        onChange={copy}
      />
      <AddressCountrySelectField
        id="permanent-country"
        label="global.Permanent_Country"
        {...country}
        disabled={country.disabled || isCopied}
      />
      <AddressForm permanent form={form} countryCode={permanentCountryCode} disabled={isCopied} />
    </>
  )
}
