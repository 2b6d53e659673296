import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { AppIconAndName } from './AppIconAndName'

/** Says below a person's name that their account is in another edition; the running one needs no telling. */
export const OtherEdition = ({ appID }: { readonly appID: number }) =>
  appID !== useContext(MetadataContext).appId && (
    <Box sx={{ mt: 0.5, color: 'text.secondary', typography: 'body2' }}>
      <AppIconAndName appID={appID} size={20} />
    </Box>
  )
