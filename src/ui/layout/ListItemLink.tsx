import ListItem from '@mui/material/ListItem'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import { withClickSound } from '../controls/withClickSound'

/** A row with a link that leaves the client: to an e-mail, a phone call or another website. */
export const ListItemLink = ({ onClick, ...rest }: ListItemButtonProps<'a'>) => (
  <ListItem disablePadding>
    <ListItemButton component="a" {...rest} onClick={withClickSound(onClick)} />
  </ListItem>
)
