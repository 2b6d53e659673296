import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

interface Props {
  readonly titleId: MessageId
  readonly children: ReactNode
}

/** A list of companies with a title. It looks like the list of people to whom the user can send money. */
export function BillerSection({ children, titleId }: Props) {
  const id = useId()
  return (
    <Box component="section" aria-labelledby={id} sx={{ mt: 2, mx: -1 }}>
      <Typography id={id} color="textSecondary" component="h2" variant="subtitle2" sx={{ px: 2.5, pb: 0.5 }}>
        <FormattedMessage id={titleId} />
      </Typography>
      {children}
    </Box>
  )
}
