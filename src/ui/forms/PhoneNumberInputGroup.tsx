import FormHelperText from '@mui/material/FormHelperText'
import Stack from '@mui/material/Stack'
import { type ReactNode, useEffect, useId, useState } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { OutlinedField } from './OutlinedField'
import { emptyLine } from './TextField'
import type { FieldProps } from './useForm'

interface Props {
  readonly callingCode: FieldProps
  /** The number without its calling code. */
  readonly number: FieldProps
  /** The country whose way of writing the number has until somebody edits it. */
  readonly countryCode?: string | undefined
  readonly label?: ReactNode
}

/** A mobile number in its two parts, with one line for what is wrong with either. */
export function PhoneNumberInputGroup({ callingCode, countryCode, label, number }: Props) {
  const messageId = useId()
  const [wasEdited, setWasEdited] = useState(false)
  const formattedNumber = useFormattedNumber(number.value, wasEdited ? undefined : countryCode)
  const errorText = number.errorText || callingCode.errorText
  return (
    <div>
      <Stack direction="row" sx={{ gap: 1 }}>
        <OutlinedField
          name={callingCode.name}
          label="+"
          value={callingCode.value}
          disabled={callingCode.disabled}
          error={Boolean(callingCode.errorText)}
          onBlur={callingCode.onBlur}
          onChange={(event) => callingCode.onChange(event.target.value.replace(/[^\d\s-]/g, ''))}
          type="tel"
          autoComplete="tel-country-code"
          aria-describedby={messageId}
          sx={{ flex: '0 0 84px' }}
        />
        <OutlinedField
          name={number.name}
          label={label ?? <FormattedMessage id="global.Mobile Number" />}
          value={formattedNumber ?? number.value}
          disabled={number.disabled}
          error={Boolean(number.errorText)}
          onBlur={number.onBlur}
          onChange={(event) => {
            setWasEdited(true)
            number.onChange(event.target.value)
          }}
          type="tel"
          autoComplete="tel-national"
          aria-describedby={messageId}
        />
      </Stack>
      <FormHelperText id={messageId} error={Boolean(errorText)}>
        {errorText || emptyLine}
      </FormHelperText>
    </div>
  )
}

const useFormattedNumber = (number: string, countryCode: string | undefined) => {
  const [formatted, setFormatted] = useState<string>()
  useEffect(() => {
    let isCurrent = true
    setFormatted(undefined)
    if (countryCode && number) {
      void import('./phoneNumbers').then(({ formatNationalNumber }) => {
        if (isCurrent) setFormatted(formatNationalNumber(number, countryCode))
      })
    }
    return () => {
      isCurrent = false
    }
  }, [countryCode, number])
  return formatted
}
