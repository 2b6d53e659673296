import MuiIconButton, { type IconButtonProps } from '@mui/material/IconButton'
import { Link, type RouteTarget } from '../pages/router'
import { withClickSound } from './withClickSound'

type Props = Omit<IconButtonProps<'a'>, 'href' | 'ref'> & RouteTarget & { readonly 'aria-label': string }

export const IconButtonLink = ({ onClick, ...rest }: Props) => (
  <MuiIconButton color="primary" component={Link} {...rest} onClick={withClickSound(onClick)} />
)
