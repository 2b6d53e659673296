import Box from '@mui/material/Box'
import FormControl from '@mui/material/FormControl'
import FormControlLabel from '@mui/material/FormControlLabel'
import FormHelperText from '@mui/material/FormHelperText'
import FormLabel from '@mui/material/FormLabel'
import Radio from '@mui/material/Radio'
import RadioGroup from '@mui/material/RadioGroup'
import { type ReactNode, useEffect, useEffectEvent, useId } from 'react'
import { IconDisc } from '../controls/IconDisc'
import { LabelWithDetail } from '../controls/LabelWithDetail'
import { sheetRadius } from '../layout/theme'
import type { Label } from './TextField'
import { labelOf } from './TextField'
import type { FieldProps } from './useForm'

interface RadioOption<Value> {
  readonly value: Value
  readonly label: ReactNode
  /** Shown on a second line. */
  readonly detail?: ReactNode
  /** A logo or an icon, 44 px wide. */
  readonly picture?: ReactNode
  readonly disabled?: boolean
}

interface Props<Value> extends FieldProps<Value | ''> {
  readonly id?: string
  readonly label: Label
  readonly options: readonly RadioOption<Value>[]
}

/**
 * One choice among a few options, which are all visible. "" means that nothing is chosen yet. If only one option is
 * possible, it is chosen automatically.
 */
export function RadioGroupField<Value extends string | number>(props: Props<Value>) {
  const { disabled, errorText, id, label, name, onBlur, onChange, options, value } = props
  const labelId = useId()
  const possible = options.filter((option) => !option.disabled)
  const only = possible.length === 1 ? possible[0]?.value : undefined
  const chooseOnly = useEffectEvent(() => {
    if (only !== undefined && only !== value) onChange(only)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: an option may become the only one while the list is shown
  useEffect(() => chooseOnly(), [only])
  return (
    <FormControl disabled={disabled} error={Boolean(errorText)} fullWidth>
      <FormLabel
        id={labelId}
        sx={{ mb: 1, fontWeight: 700, '&, &.Mui-focused:not(.Mui-error)': { color: 'text.primary' } }}
      >
        {labelOf(label)}
      </FormLabel>
      <RadioGroup
        id={id}
        aria-describedby={errorText ? `${labelId}error` : undefined}
        aria-invalid={errorText ? true : undefined}
        aria-labelledby={labelId}
        name={name}
        onBlur={onBlur}
        // Lets the form set the focus here when it shows the error.
        tabIndex={-1}
        value={value}
        onChange={(_, text) => {
          const chosen = options.find((option) => String(option.value) === text)
          if (chosen) onChange(chosen.value)
        }}
        sx={{ p: 1, borderRadius: sheetRadius, bgcolor: 'background.paper' }}
      >
        {options.map((option) => (
          <Option key={option.value} isChosen={option.value === value} option={option} />
        ))}
      </RadioGroup>
      {errorText && <FormHelperText id={`${labelId}error`}>{errorText}</FormHelperText>}
    </FormControl>
  )
}

interface OptionProps<Value> {
  readonly isChosen: boolean
  readonly option: RadioOption<Value>
}

const Option = <Value,>({ isChosen, option }: OptionProps<Value>) => (
  <FormControlLabel
    value={option.value}
    disabled={option.disabled}
    control={<Radio sx={{ p: 0 }} />}
    label={
      <Box sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
        {option.picture && <IconDisc>{option.picture}</IconDisc>}
        <div>
          <LabelWithDetail detail={option.detail} label={option.label} />
        </div>
      </Box>
    }
    labelPlacement="start"
    sx={{
      justifyContent: 'space-between',
      gap: 2,
      m: 0,
      minHeight: 56,
      px: 1.5,
      py: 1,
      borderRadius: '20px',
      bgcolor: isChosen ? 'primary.secondary' : undefined,
    }}
  />
)
