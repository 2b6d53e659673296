import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { besidePicture } from './besidePicture'

interface Props {
  readonly id?: string
  /** The person's role, such as "To" or "From". */
  readonly labelId: MessageId
  readonly picture: ReactNode
  /** The name, and below it what distinguishes people with the same name. */
  readonly children: ReactNode
}

/** Shows the other person of a transfer, with a picture. */
export const PersonRow = ({ children, id, labelId, picture }: Props) => (
  <Box id={id} sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 2 }}>
    <div aria-hidden>{picture}</div>
    <Box sx={besidePicture}>
      <Box sx={{ color: 'text.secondary', typography: 'body2' }}>
        <FormattedMessage id={labelId} />
      </Box>
      <Box sx={{ typography: 'subtitle1' }}>{children}</Box>
    </Box>
  </Box>
)
