import MuiIconButton, { type IconButtonProps } from '@mui/material/IconButton'
import { withClickSound } from './withClickSound'

/** An icon says nothing to a screen reader, so its button has to. */
type NamedIconButtonProps = IconButtonProps & { readonly 'aria-label': string }

export const IconButton = ({ onClick, ...rest }: NamedIconButtonProps) => (
  <MuiIconButton color="primary" {...rest} onClick={withClickSound(onClick)} />
)
