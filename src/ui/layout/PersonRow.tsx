import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { besidePicture } from './besidePicture'

interface Props {
  /** What the person is here: "To", "From". */
  readonly labelId: MessageId
  readonly picture: ReactNode
  /** The name, and below it what tells namesakes apart. */
  readonly children: ReactNode
}

/** The other side of a transfer, with a face. */
export const PersonRow = ({ children, labelId, picture }: Props) => (
  <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 2 }}>
    <div aria-hidden>{picture}</div>
    <Box sx={besidePicture}>
      <Box sx={{ color: 'text.secondary', typography: 'body2' }}>
        <FormattedMessage id={labelId} />
      </Box>
      <Box sx={{ typography: 'subtitle1' }}>{children}</Box>
    </Box>
  </Box>
)
