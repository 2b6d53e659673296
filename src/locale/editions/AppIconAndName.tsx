import Stack from '@mui/material/Stack'
import { useContext } from 'react'
import { editions } from '../../../editions/editions'
import { MetadataContext } from '../../app/contexts/contexts'
import { MiniLogo } from './MiniLogo'

interface Props {
  readonly appID: number
  readonly hideIfSameAppID?: boolean
}

/** The logo and the name of the edition in which another person holds an account. */
export function AppIconAndName({ appID, hideIfSameAppID }: Props) {
  const { appId } = useContext(MetadataContext)
  if (hideIfSameAppID && appID === appId) return null

  const edition = editions.find(({ metadata }) => metadata.appId === appID)
  return (
    <Stack component="span" direction="row" sx={{ display: 'inline-flex', alignItems: 'center', gap: 1 }}>
      <MiniLogo appID={appID} />
      {edition?.metadata.appSettings.APP_NAME}
    </Stack>
  )
}
