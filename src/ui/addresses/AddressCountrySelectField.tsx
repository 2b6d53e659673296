import { type ReactNode, useContext, useMemo } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { getCountryData } from '../../locale/addresses/countryData'
import { countryShortNames } from '../../locale/addresses/countryShortNames'
import { countryStringCompare } from '../../locale/addresses/countryStringCompare'
import { useMessages } from '../../locale/messages/MessagesContext'
import { SearchSelectField } from '../../ui/forms/SearchSelectField'
import type { Label } from '../../ui/forms/TextField'
import type { FieldProps } from '../../ui/forms/useForm'

interface Props extends FieldProps {
  /** For a second country on the same page. */
  readonly id?: string
  /** "Country of Residence" by default. */
  readonly label?: Label
  readonly helperText?: ReactNode
  /** Offers only the countries in which the edition opens accounts. */
  readonly isLimitedToWalletCountries?: boolean
}

export function AddressCountrySelectField({ isLimitedToWalletCountries = false, ...props }: Props) {
  const edition = useContext(MetadataContext)
  const messages = useMessages()
  const options = useMemo(() => {
    const countries = getCountryData(edition)
    const nameOf = (code: string) => {
      const country = countries.get(code)
      const id = `countries.${code}${country?.override ? '.2' : ''}`
      return messages.textOr(id, country?.name ?? code)
    }
    return (isLimitedToWalletCountries ? edition.appCountries : [...countries.keys()])
      .map((code) => ({ value: code, label: nameOf(code), shortNames: countryShortNames[code] }))
      .sort((a, b) => countryStringCompare(a.label, b.label, messages.locale))
  }, [edition, isLimitedToWalletCountries, messages])

  return (
    <SearchSelectField
      id="country-select-field"
      label="global.Country_Residence"
      autoComplete="country"
      {...props}
      options={options}
    />
  )
}
