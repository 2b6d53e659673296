import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { StepProgress } from '../controls/StepProgress'
import { AppBarNotchedWrapper } from './AppBarNotchedWrapper'
import { AppBarToolbar } from './AppBarToolbar'
import { PageMainContainer } from './PageMainContainer'

interface Props {
  readonly title: MessageId | null
  readonly leftAction?: ReactNode
  readonly rightAction?: ReactNode
  /** Only for flows that always have the same steps. */
  readonly progress?: { readonly done: number; readonly total: number }
}

export function StepAppBar({ leftAction, progress, rightAction, title }: Props) {
  const titleId = useId()
  return (
    <AppBarNotchedWrapper>
      <AppBarToolbar>
        {leftAction}
        <Typography id={titleId} component="h1" variant="h4" sx={{ flex: 1, minWidth: 'min-content' }}>
          {title && <FormattedMessage id={title} />}
        </Typography>
        {rightAction && <Box sx={{ display: 'flex' }}>{rightAction}</Box>}
      </AppBarToolbar>
      {progress && (
        <PageMainContainer sx={{ pt: 0, pb: 1.5 }}>
          <StepProgress {...progress} labelledBy={titleId} />
        </PageMainContainer>
      )}
    </AppBarNotchedWrapper>
  )
}
