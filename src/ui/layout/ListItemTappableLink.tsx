import ListItem from '@mui/material/ListItem'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import { withClickSound } from '../controls/withClickSound'
import { Link, type RouteTarget } from '../pages/router'

type Props = Omit<ListItemButtonProps<'a'>, 'href' | 'ref'> & RouteTarget

export const ListItemTappableLink = ({ onClick, ...rest }: Props) => (
  <ListItem disablePadding>
    <ListItemButton component={Link} {...rest} onClick={withClickSound(onClick)} />
  </ListItem>
)
