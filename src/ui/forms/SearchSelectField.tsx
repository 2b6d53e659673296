import Autocomplete from '@mui/material/Autocomplete'
import MuiTextField from '@mui/material/TextField'
import { type MouseEvent, type ReactNode, useState } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ChevronDownIcon } from '../controls/icons'
import type { SelectOption } from './SelectField'
import type { Label } from './TextField'
import { emptyLine, labelOf } from './TextField'
import type { FieldProps } from './useForm'

interface Props extends FieldProps {
  readonly label: Label
  /** Nothing while they load. */
  readonly options: readonly SelectOption[] | undefined
  readonly autoComplete?: string
  readonly helperText?: ReactNode
}

const noOptions: readonly SelectOption[] = []

/** A select for long lists: a few letters find the option, on a phone too. "" means nothing chosen yet. */
export function SearchSelectField(props: Props) {
  const { autoComplete, disabled, errorText, helperText, label, name, onBlur, onChange, options, value } =
    props
  const [typed, setTyped] = useState('')

  const handleInput = (text: string) => {
    // The browser fills in a whole name or code at once and offers no moment to choose.
    const isFilledIn = text.length > typed.length + 1
    const meant = isFilledIn && options?.find((option) => [option.label, option.value].includes(text))
    if (meant) onChange(meant.value)
    setTyped(meant ? '' : text)
  }

  return (
    <Autocomplete
      options={options ?? noOptions}
      value={options?.find((option) => option.value === value) ?? null}
      onChange={(_, option) => {
        setTyped('')
        if (option) onChange(option.value)
      }}
      onInputChange={(_, text, reason) => {
        if (reason === 'input') handleInput(text)
      }}
      onBlur={() => {
        setTyped('')
        onBlur?.()
      }}
      disabled={disabled}
      loading={!options}
      loadingText={<FormattedMessage id="global.Loading..." />}
      noOptionsText={<FormattedMessage id="global.No_Matches" />}
      autoHighlight
      // Who types and moves on means the first match; who only looked at the list has chosen nothing.
      autoSelect={typed !== ''}
      blurOnSelect="touch"
      clearIcon={null}
      forcePopupIcon={false}
      // No room for the clear button, which is never there.
      sx={{ '&.MuiAutocomplete-hasClearIcon .MuiFilledInput-root': { pr: 2 } }}
      slotProps={{ paper: { elevation: 8, sx: { my: 1 } } }}
      renderInput={({ slotProps, ...params }) => (
        <MuiTextField
          {...params}
          name={name}
          label={labelOf(label)}
          error={Boolean(errorText)}
          helperText={errorText || helperText || emptyLine}
          slotProps={{
            ...slotProps,
            input: { ...slotProps.input, endAdornment: <ChevronDownIcon color="action" /> },
            htmlInput: {
              ...slotProps.htmlInput,
              autoComplete: autoComplete ?? 'off',
              // What is typed next replaces the choice.
              onClick: ({ currentTarget }: MouseEvent<HTMLInputElement>) => {
                if (typed === '') currentTarget.select()
              },
            },
          }}
        />
      )}
    />
  )
}
