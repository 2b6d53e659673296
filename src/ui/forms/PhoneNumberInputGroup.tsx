import FormHelperText from '@mui/material/FormHelperText'
import Stack from '@mui/material/Stack'
import { type ReactNode, useContext, useEffect, useId, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { CaptureErrorContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { loadPhoneRules } from '../controls/PhoneNumber'
import { InputField } from './InputField'
import { emptyLine } from './TextField'
import type { FieldProps } from './useForm'

interface Props {
  readonly callingCode: FieldProps
  /** The number without its calling code. */
  readonly number: FieldProps
  /** Until the field gets the focus, the number is shown in the format of this country. */
  readonly countryCode?: string | undefined
  readonly label?: ReactNode
}

/** A mobile number in two fields, with one line for the errors of both. */
export function PhoneNumberInputGroup({ callingCode, countryCode, label, number }: Props) {
  const captureError = useContext(CaptureErrorContext)
  const formatMessage = useFormatMessage()
  const messageId = useId()
  const [isRaw, setRaw] = useState(false)
  const formattedNumber = useFormattedNumber(number.value, isRaw ? undefined : countryCode)
  const errorText = number.errorText || callingCode.errorText

  /** Shows the number without formatting, and keeps the same digits selected. */
  const showRaw = (input: HTMLInputElement) => {
    const { selectionEnd, selectionStart, value } = input
    flushSync(() => setRaw(true))
    if (input.value === value) return
    const placeOf = (place: number | null) => input.value.length - digitsIn(value.slice(place ?? 0)).length
    input.setSelectionRange(placeOf(selectionStart), placeOf(selectionEnd))
  }

  const codeInput = useRef<HTMLInputElement>(null)
  const numberInput = useRef<HTMLInputElement>(null)
  const typed = useRef('')
  /** If the user types or pastes a number with its calling code into either field, divides it between the two. */
  const shareOut = async (text: string) => {
    typed.current = text
    // The next page may show any number in a message.
    const { splitPhoneNumber } = await loadPhoneRules()
    if (!/^[^\d+]*(\+|00)/.test(text)) return
    const parts = splitPhoneNumber(text)
    if (!parts || typed.current !== text) return
    setRaw(true)
    callingCode.onChange(parts.callingCode)
    const input = numberInput.current
    const focused = document.activeElement
    // The user is correcting the number. Another text would move the caret.
    if (focused === input && input?.selectionEnd !== input?.value.length) return
    number.onChange(parts.number)
    // A number can be valid before its last digits are typed. They must go into the field for the number.
    if (focused === codeInput.current) input?.focus()
  }

  return (
    <div>
      {/* Widths are in rem, so that with large text the number moves below its calling code. */}
      <Stack direction="row" sx={{ flexWrap: 'wrap', gap: 1 }}>
        <InputField
          name={callingCode.name}
          label="+"
          inputProps={{ 'aria-label': formatMessage('Calling_Code') }}
          inputRef={codeInput}
          value={callingCode.value}
          disabled={callingCode.disabled}
          error={Boolean(callingCode.errorText)}
          onBlur={callingCode.onBlur}
          onChange={({ target }) => {
            // The user may paste a whole number after the code that is already there.
            const code = target.value.replace(/^.*\+/, '').replace(/[^\d\s-]/g, '')
            callingCode.onChange(code)
            const isWholeNumber = code.replace(/\D/g, '').length > 4
            shareOut(isWholeNumber ? `+${code}` : '').catch(captureError)
          }}
          type="tel"
          autoComplete="tel-country-code"
          aria-describedby={messageId}
          sx={{ flex: '0 0 5.25rem' }}
        />
        <InputField
          name={number.name}
          label={label ?? <FormattedMessage id="global.Mobile Number" />}
          inputRef={numberInput}
          value={(!isRaw && formattedNumber) || number.value}
          disabled={number.disabled}
          error={Boolean(number.errorText)}
          onBlur={number.onBlur}
          onFocus={({ target }) => {
            // The browser places the caret where the user has tapped, but only after this event.
            setTimeout(() => showRaw(target as HTMLInputElement))
          }}
          onChange={({ target }) => {
            setRaw(true)
            number.onChange(target.value)
            shareOut(target.value).catch(captureError)
          }}
          type="tel"
          autoComplete="tel-national"
          aria-describedby={messageId}
          sx={{ flex: '1 1 11rem' }}
        />
      </Stack>
      <FormHelperText id={messageId} error={Boolean(errorText)}>
        {errorText || emptyLine}
      </FormHelperText>
    </div>
  )
}

const digitsIn = (text: string) => text.replace(/\D/g, '')

const useFormattedNumber = (number: string, countryCode: string | undefined) => {
  const [formatted, setFormatted] = useState<string>()
  useEffect(() => {
    let isCurrent = true
    setFormatted(undefined)
    if (countryCode && number) {
      void loadPhoneRules().then(({ formatNationalNumber }) => {
        if (isCurrent) setFormatted(formatNationalNumber(number, countryCode))
      })
    }
    return () => {
      isCurrent = false
    }
  }, [countryCode, number])
  return formatted
}
