import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { BareSelect } from '../../../ui/forms/BareSelect'
import { tileOnColour } from '../../../ui/layout/onColour'
import { useCurrencyOptions } from './useCurrencyOptions'

interface Props {
  readonly currencyCode: string
  readonly onChange: (currencyCode: string) => void
}

/** A short currency field with only the codes. It switches the balance that is shown. */
export const CurrencySwitch = ({ currencyCode, onChange }: Props) => (
  <BareSelect
    label={useFormatMessage()('global.Currency')}
    options={useCurrencyOptions().map(({ value }) => ({ value, label: value }))}
    value={currencyCode}
    onChange={onChange}
    sx={{ px: 2.25, py: 1.5, borderRadius: 99, bgcolor: tileOnColour, fontWeight: 700 }}
  >
    {currencyCode}
  </BareSelect>
)
