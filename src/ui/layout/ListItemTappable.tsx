import ListItem from '@mui/material/ListItem'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import { withClickSound } from '../controls/withClickSound'

export const ListItemTappable = ({ onClick, ...rest }: ListItemButtonProps) => (
  <ListItem disablePadding>
    <ListItemButton {...rest} onClick={withClickSound(onClick)} />
  </ListItem>
)
