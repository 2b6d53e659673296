import MuiButton, { type ButtonProps } from '@mui/material/Button'
import { Link, type RouteTarget } from '../pages/router'
import { withClickSound } from './withClickSound'

type Props = Omit<ButtonProps<'a'>, 'href' | 'ref'> & RouteTarget

export const ButtonLink = ({ onClick, ...rest }: Props) => (
  <MuiButton component={Link} {...rest} onClick={withClickSound(onClick)} />
)
