import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

interface Props {
  readonly titleId: MessageId
  /** Shown at the end of the title's line. */
  readonly action?: ReactNode
  readonly children: ReactNode
}

/** A section with a title on the sheet of a `PlaceFrame`. Its rows reach from edge to edge. */
export function SheetSection({ action, children, titleId }: Props) {
  const id = useId()
  return (
    <Box component="section" aria-labelledby={id}>
      <Box
        sx={{
          display: 'flex',
          flexWrap: 'wrap',
          alignItems: 'center',
          justifyContent: 'space-between',
          minHeight: 48,
          px: 2.5,
        }}
      >
        <Typography id={id} component="h2" variant="h5">
          <FormattedMessage id={titleId} />
        </Typography>
        {action}
      </Box>
      {children}
    </Box>
  )
}
