import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { AppBarNotchedWrapper } from './AppBarNotchedWrapper'
import { AppBarToolbar } from './AppBarToolbar'

interface Props {
  /** A message id. */
  readonly title: string | null
  readonly rightAction?: ReactNode
}

/** Names the current step of a flow. */
export const StepAppBar = ({ rightAction, title }: Props) => (
  <AppBarNotchedWrapper>
    <AppBarToolbar>
      <Typography component="h1" sx={{ flex: 1, minWidth: 0 }} variant="h4">
        {title && <FormattedMessage id={title} />}
      </Typography>
      {rightAction}
    </AppBarToolbar>
  </AppBarNotchedWrapper>
)
