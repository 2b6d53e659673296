import ListItem from '@mui/material/ListItem'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import { withClickSound } from '../controls/withClickSound'

/** A row that leads out of the client: to a mail, a call or somebody else's page. */
export const ListItemLink = ({ onClick, ...rest }: ListItemButtonProps<'a'>) => (
  <ListItem disablePadding>
    <ListItemButton component="a" {...rest} onClick={withClickSound(onClick)} />
  </ListItem>
)
