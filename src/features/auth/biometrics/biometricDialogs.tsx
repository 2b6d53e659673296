import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'

interface Props {
  readonly open: boolean
  readonly titleId: MessageId
  readonly textId: MessageId
  readonly onClickOK: () => void
}

/** Something that the user must know before continuing. A tap beside the dialog doesn't close it. */
const NoticeDialog = ({ onClickOK, textId, ...rest }: Props) => (
  <MessageDialog
    {...rest}
    onBack={onClickOK}
    text={<FormattedMessage id={textId} />}
    actions={
      <Button autoFocus onClick={onClickOK}>
        <FormattedMessage id="global.OKAY" />
      </Button>
    }
  />
)

interface BiometricNotice {
  readonly biometricKey: 'Fingerprint' | 'FaceID'
  readonly open: boolean
  readonly onClickOK: () => void
}

/** Shown if the phone's fingerprints or faces have changed since the user switched biometric sign-in on. */
export const PasswordRequiredDialog = ({ biometricKey, ...rest }: BiometricNotice) => (
  <NoticeDialog
    {...rest}
    titleId="Password_Authentication_Required"
    textId={`Password_Authentication_Required_Body_${biometricKey}`}
  />
)

/** Shown if the phone itself has no fingerprint or face yet. */
export const AddBiometricModal = ({ biometricKey, ...rest }: BiometricNotice) => (
  <NoticeDialog
    {...rest}
    titleId={`global.Add_${biometricKey}_Modal_Title`}
    textId={`global.Add_${biometricKey}_Modal_Body_Text`}
  />
)
