import { useEffect, useMemo, useState } from 'react'
import { loadSubdivisions, nearSubdivisions, type Subdivision } from '../../locale/addresses/subdivisions'
import { useFormatMessage, useLocale } from '../../locale/messages/MessagesContext'
import { SearchSelectField } from '../../ui/forms/SearchSelectField'
import type { Label } from '../../ui/forms/TextField'
import type { FieldProps } from '../../ui/forms/useForm'

interface Props extends FieldProps {
  readonly label: Label
  readonly countryCode: string
  /** Offers "Foreigner" with the code "FOR", for people who were born elsewhere. */
  readonly includeForeignerAsOption?: boolean
  readonly autoComplete?: string
}

/** Lets the user choose a state, province or region of one country. */
export function AddressSubdivisionSelectField(props: Props) {
  const { countryCode, includeForeignerAsOption = false, ...fieldProps } = props
  const formatMessage = useFormatMessage()
  const locale = useLocale()
  const subdivisions = useSubdivisions(countryCode)
  const foreigner = includeForeignerAsOption ? formatMessage('Foreigner') : undefined

  const options = useMemo(() => {
    const regions = subdivisions
      // Philippine addresses contain the province, but not the region.
      ?.filter(({ type }) => countryCode !== 'PH' || type === 'Province')
      .map(({ code, name }) => ({ value: code, label: name }))
      .sort((a, b) => a.label.localeCompare(b.label, locale))
    return regions && foreigner ? [{ value: 'FOR', label: foreigner }, ...regions] : regions
  }, [countryCode, foreigner, locale, subdivisions])

  return <SearchSelectField key={countryCode} {...fieldProps} options={options} />
}

const useSubdivisions = (countryCode: string) => {
  const [loaded, setLoaded] = useState<{ countryCode: string; subdivisions: readonly Subdivision[] }>()
  useEffect(() => {
    let isCurrent = true
    void loadSubdivisions(countryCode).then((subdivisions) => {
      if (isCurrent) setLoaded({ countryCode, subdivisions })
    })
    return () => {
      isCurrent = false
    }
  }, [countryCode])
  const isLoaded = loaded?.countryCode === countryCode
  return nearSubdivisions.get(countryCode) ?? (isLoaded ? loaded.subdivisions : undefined)
}
