import MuiIconButton, { type IconButtonProps } from '@mui/material/IconButton'
import { withClickSound } from './withClickSound'

/** Screen readers can't read an icon, so the button needs a label. */
type NamedIconButtonProps = IconButtonProps & { readonly 'aria-label': string }

export const IconButton = ({ onClick, ...rest }: NamedIconButtonProps) => (
  <MuiIconButton color="primary" {...rest} onClick={withClickSound(onClick)} />
)
