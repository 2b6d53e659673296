import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { AppIconAndName } from './AppIconAndName'

/** Shows in which edition a person's account is, below the person's name. Shows nothing for the running edition. */
export const OtherEdition = ({ appID }: { readonly appID: number }) =>
  appID !== useContext(MetadataContext).appId && (
    <Box sx={{ mt: 0.5, color: 'text.secondary', typography: 'body2' }}>
      <AppIconAndName id="app-icon-and-name" appID={appID} size={20} />
    </Box>
  )
