import ListItem from '@mui/material/ListItem'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import { Link } from 'wouter'
import type { RouteTarget } from '../controls/ButtonLink'
import { withClickSound } from '../controls/withClickSound'

type Props = Omit<ListItemButtonProps<'a'>, 'href' | 'ref'> & RouteTarget

export const ListItemTappableLink = ({ onClick, ...rest }: Props) => (
  <ListItem disablePadding>
    <ListItemButton component={Link} {...rest} onClick={withClickSound(onClick)} />
  </ListItem>
)
