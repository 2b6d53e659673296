/*
 * Draws two notices about a phone's fingerprint or face, both through one private dialog that
 * takes message ids. The parent decides when a notice is open, and the dialog only reports the
 * press of its button. The kind of biometric is spliced into the message ids, so the two differ in
 * their texts alone.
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
  readonly onClickOK: () => void
}

/** Something to know before going on: only its button closes it. */
const NoticeDialog = ({ onClickOK, open, textId, titleId }: Props) => {
  // An id per mounted dialog keeps the label pointing at its own title, even when both notices are
  // on the page.
  const id = useId()
  return (
    <Dialog open={open} aria-labelledby={id}>
      <DialogTitle id={id}>
        <FormattedMessage id={titleId} />
      </DialogTitle>
      <DialogContent>
        <DialogContentText>
          <FormattedMessage id={textId} />
        </DialogContentText>
      </DialogContent>
      <DialogActions>
        <Button autoFocus onClick={onClickOK}>
          <FormattedMessage id="global.OKAY" />
        </Button>
      </DialogActions>
    </Dialog>
  )
}

interface BiometricNotice {
  /**
   * Becomes part of message ids: 'FaceID' gives "global.Add_FaceID_Modal_Title" and
   * "Password_Authentication_Required_Body_FaceID". Another kind would need its own texts under
   * such names.
   */
  readonly biometricKey: 'Fingerprint' | 'FaceID'
  readonly open: boolean
  readonly onClickOK: () => void
}

/** The phone's fingers or faces have changed since the user switched them on. */
export const PasswordRequiredDialog = ({ biometricKey, ...rest }: BiometricNotice) => (
  <NoticeDialog
    {...rest}
    titleId="Password_Authentication_Required"
    textId={`Password_Authentication_Required_Body_${biometricKey}`}
  />
)

/** The phone itself knows no finger or face yet. */
export const AddBiometricModal = ({ biometricKey, ...rest }: BiometricNotice) => (
  <NoticeDialog
    {...rest}
    titleId={`global.Add_${biometricKey}_Modal_Title`}
    textId={`global.Add_${biometricKey}_Modal_Body_Text`}
  />
)
