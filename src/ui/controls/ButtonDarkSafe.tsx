import type { ButtonProps } from '@mui/material/Button'
import { Button } from './Button'
import { darkSafeColor } from './darkSafeColor'

/** A text button in the edition's colour, made light enough for a dark background such as a snackbar. */
export const ButtonDarkSafe = (props: ButtonProps) => (
  <Button {...props} sx={({ palette }) => ({ color: darkSafeColor(palette.primary.main) })} />
)
