import Stack from '@mui/material/Stack'
import { lookOf } from './editionLooks'
import { MiniLogo } from './MiniLogo'

interface Props {
  readonly id?: string
  readonly appID: number
  /** The size of the logo, in px. */
  readonly size?: number
}

/** The logo and the name of the edition in which another user has an account. */
export const AppIconAndName = ({ appID, id, size }: Props) => (
  <Stack
    id={id}
    component="span"
    direction="row"
    sx={{ display: 'inline-flex', alignItems: 'center', gap: 1 }}
  >
    <MiniLogo alt="" appID={appID} size={size} />
    {lookOf(appID)?.name}
  </Stack>
)
