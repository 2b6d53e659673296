import MuiButton, { type ButtonProps } from '@mui/material/Button'
import { Link } from 'wouter'
import { withClickSound } from './withClickSound'

export interface RouteTarget {
  readonly to: string
  /** Leaves no entry for the current page in the history. */
  readonly replace?: boolean
}

type Props = Omit<ButtonProps<'a'>, 'href' | 'ref'> & RouteTarget

/** A button that opens a route. */
export const ButtonLink = ({ onClick, ...rest }: Props) => (
  <MuiButton component={Link} {...rest} onClick={withClickSound(onClick)} />
)
