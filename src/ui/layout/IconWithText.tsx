import Box from '@mui/material/Box'
import ListItemIcon from '@mui/material/ListItemIcon'
import ListItemText from '@mui/material/ListItemText'
import type { ReactNode } from 'react'
import { besidePicture } from './besidePicture'

interface Props {
  readonly icon: ReactNode
  readonly text: ReactNode
  /** Shown below the text. */
  readonly detail?: ReactNode
}

/** The content of a row in a list. An arrow or a switch may follow it. */
export const IconWithText = ({ detail, icon, text }: Props) => (
  <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', flex: 1, minWidth: 0 }}>
    <ListItemIcon>{icon}</ListItemIcon>
    <ListItemText primary={text} secondary={detail} sx={besidePicture} />
  </Box>
)
