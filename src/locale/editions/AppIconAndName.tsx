import Stack from '@mui/material/Stack'
import { appDisplayNames } from './appNames'
import { MiniLogo } from './MiniLogo'

/** The logo and the name of the edition in which another person holds an account. */
export const AppIconAndName = ({ appID }: { readonly appID: number }) => (
  <Stack component="span" direction="row" sx={{ display: 'inline-flex', alignItems: 'center', gap: 1 }}>
    <MiniLogo alt="" appID={appID} />
    {appDisplayNames[appID]}
  </Stack>
)
