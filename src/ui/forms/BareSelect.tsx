import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'
import { ChevronDownIcon } from '../controls/icons'
import { Spinner } from '../controls/Spinner'
import type { SelectOption } from './SelectField'

interface Props<Value extends string | number> {
  /** What the user chooses here, for screen readers. */
  readonly label: string
  /** The current choice, as the page shows it. */
  readonly children: ReactNode
  readonly options: readonly SelectOption<Value>[]
  readonly value: Value
  readonly onChange: (value: Value) => void
  /** The next choice is loading. */
  readonly isLoading?: boolean
  readonly sx?: SxProps<Theme>
}

/**
 * A select without the box of a field, for a choice in the middle of a page. It opens the browser's own list. The
 * invisible `select` is high enough for a thumb.
 */
export const BareSelect = <Value extends string | number>({
  children,
  isLoading,
  label,
  onChange,
  options,
  sx,
  value,
}: Props<Value>) => (
  <Box
    sx={[
      {
        position: 'relative',
        display: 'inline-block',
        borderRadius: 0.5,
        '&:has(:focus-visible)': { outline: '3px solid currentColor', outlineOffset: 2 },
        // The arrow is in the padding of the last word, so that no line begins with it.
        '& > span:first-of-type': { pr: 3 },
        '& > svg, & > [role=progressbar]': { ml: '-20px', verticalAlign: 'middle' },
      },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  >
    <span aria-hidden>{children}</span>
    {isLoading ? <Spinner color="inherit" size={20} /> : <ChevronDownIcon sx={{ fontSize: 20 }} />}
    <Box
      component="select"
      aria-label={label}
      value={value}
      onChange={({ target }) => {
        const chosen = options[target.selectedIndex]
        if (chosen) onChange(chosen.value)
      }}
      sx={{
        position: 'absolute',
        top: '50%',
        left: 0,
        width: '100%',
        height: 'max(100%, 48px)',
        transform: 'translateY(-50%)',
        opacity: 0,
        cursor: 'pointer',
        font: 'inherit',
      }}
    >
      {options.map((option) => (
        <option key={option.value} value={option.value}>
          {option.label}
        </option>
      ))}
    </Box>
  </Box>
)
