import { useContext } from 'react'
import { currencyCodes } from '../../../../contract/currencies'
import { MetadataContext } from '../../../core/contexts/contexts'
import { countryStringCompare } from '../../../locale/addresses/countryStringCompare'
import { useFormatMessage, useLocale } from '../../../locale/messages/MessagesContext'
import type { SelectOption } from '../../../ui/forms/SelectField'

const excludedInMexico: readonly string[] = ['USD', 'EUR', 'PEN', 'GBP', 'ARS', 'PHP', 'CAD', 'VND']

/** The currencies to choose from, sorted by name. The chosen one is always included, whatever the country. */
export const useCurrencyOptions = (countryCode?: string, chosen?: string): readonly SelectOption[] => {
  const { disabledCurrency } = useContext(MetadataContext)
  const formatMessage = useFormatMessage()
  const locale = useLocale()
  const excluded = countryCode === 'MX' ? excludedInMexico : disabledCurrency
  return currencyCodes
    .filter((code) => code === chosen || !excluded.includes(code))
    .map((code) => ({ value: code, label: formatMessage(`currencies.${code}`) }))
    .sort((a, b) => countryStringCompare(a.label, b.label, locale))
}
