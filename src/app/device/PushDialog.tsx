/*
 * Puts one question about notifications in a dialog and reports the answer through one of two
 * callbacks. The dialog keeps no state: the parent shows and hides it with `open`, so both
 * callbacks have to lead to a new `open` value before it goes away. Title, text and confirming
 * label arrive as message ids, while the declining label is fixed.
 */
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import { useId } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { Dialog } from '../../ui/controls/Dialog'

interface Props {
  readonly open: boolean
  readonly titleId: string
  readonly textId: string
  readonly confirmId: string
  readonly onConfirm: () => void
  readonly onDisable: () => void
}

/** A question about notifications; it stays until it is answered. */
export function PushDialog({ confirmId, onConfirm, onDisable, open, textId, titleId }: Props) {
  // The title and text ids share this prefix, so the aria attributes still point to the right
  // elements when two such dialogs are mounted.
  const id = useId()
  return (
    <Dialog open={open} aria-labelledby={`${id}title`} aria-describedby={`${id}text`}>
      <DialogTitle id={`${id}title`}>
        <FormattedMessage id={titleId} />
      </DialogTitle>
      <DialogContent>
        <DialogContentText id={`${id}text`}>
          <FormattedMessage id={textId} />
        </DialogContentText>
      </DialogContent>
      <DialogActions>
        <Button onClick={onDisable}>
          <FormattedMessage id="global.Disable" />
        </Button>
        <Button autoFocus onClick={onConfirm} variant="contained">
          <FormattedMessage id={confirmId} />
        </Button>
      </DialogActions>
    </Dialog>
  )
}
