import MuiButton, { type ButtonProps } from '@mui/material/Button'
import { withClickSound } from './withClickSound'

export const Button = ({ onClick, ...rest }: ButtonProps) => (
  <MuiButton {...rest} onClick={withClickSound(onClick)} />
)
