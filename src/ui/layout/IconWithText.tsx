import Box from '@mui/material/Box'
import ListItemIcon from '@mui/material/ListItemIcon'
import ListItemText from '@mui/material/ListItemText'
import type { ReactNode } from 'react'
import { besidePicture } from './besidePicture'

interface Props {
  readonly icon: ReactNode
  readonly text: ReactNode
  /** Stands below the text. */
  readonly detail?: ReactNode
}

/** What a row of a list is about; its arrow or switch may follow. */
export const IconWithText = ({ detail, icon, text }: Props) => (
  <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', flex: 1, minWidth: 0 }}>
    <ListItemIcon>{icon}</ListItemIcon>
    <ListItemText primary={text} secondary={detail} sx={besidePicture} />
  </Box>
)
