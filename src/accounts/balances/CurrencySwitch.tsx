/*
 * Lists the currency codes in a native select and hands the chosen one to `onChange`. No choice is
 * kept here, so the select shows a new code only once the parent passes it back in `currencyCode`.
 */
import NativeSelect from '@mui/material/NativeSelect'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { ChevronDownIcon } from '../../ui/controls/icons'
import { tileOnColour } from '../../ui/layout/onColour'
import { useCurrencyOptions } from './useCurrencyOptions'

interface Props {
  readonly currencyCode: string
  /**
   * Gets the text of the option: without a `value` attribute, an option's value is its text, here
   * the bare code.
   */
  readonly onChange: (currencyCode: string) => void
}

/** The short form of the currency field: only codes, to switch the balance that is shown. */
export function CurrencySwitch({ currencyCode, onChange }: Props) {
  // No label is visible beside the select, so its translated name goes into `aria-label`.
  const formatMessage = useFormatMessage()
  return (
    <NativeSelect
      disableUnderline
      IconComponent={ChevronDownIcon}
      inputProps={{ 'aria-label': formatMessage('global.Currency'), style: { paddingRight: 36 } }}
      value={currencyCode}
      onChange={(event) => onChange(event.target.value)}
      sx={{
        minHeight: 48,
        borderRadius: 99,
        bgcolor: tileOnColour,
        color: 'inherit',
        fontWeight: 700,
        '& .MuiNativeSelect-select': { py: 1.5, pl: 2.25, borderRadius: 99 },
        '& .MuiNativeSelect-select:focus': { borderRadius: 99, outline: '2px solid currentColor' },
        '& .MuiNativeSelect-icon': { right: 8, color: 'inherit', fontSize: 20 },
        '& option': { color: 'text.primary' },
      }}
    >
      {useCurrencyOptions().map(({ value }) => (
        <option key={value}>{value}</option>
      ))}
    </NativeSelect>
  )
}
