import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import { type ReactNode, useId } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { MessageValues } from '../../locale/messages/Messages'
import { Dialog, type WayOut } from './Dialog'

interface Props extends WayOut {
  readonly open: boolean
  readonly titleId: MessageId
  readonly titleValues?: MessageValues<ReactNode>
  readonly text: ReactNode
  /** Shown below the text. */
  readonly children?: ReactNode
  readonly actions?: ReactNode
}

/** Shows a message that the user must answer or confirm. */
export function MessageDialog({ actions, children, text, titleId, titleValues, ...rest }: Props) {
  const id = useId()
  return (
    <Dialog {...rest} aria-labelledby={id} aria-describedby={`${id}text`}>
      <DialogTitle id={id}>
        <FormattedMessage id={titleId} values={titleValues} />
      </DialogTitle>
      <DialogContent>
        <DialogContentText component="div" id={`${id}text`} sx={{ whiteSpace: 'pre-line' }}>
          {text}
        </DialogContentText>
        {children}
      </DialogContent>
      {actions && <DialogActions>{actions}</DialogActions>}
    </Dialog>
  )
}
