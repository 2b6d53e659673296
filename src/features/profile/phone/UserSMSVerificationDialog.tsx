import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import { useContext, useEffect, useEffectEvent, useId, useState } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { Dialog } from '../../../ui/controls/Dialog'
import { CheckboxField } from '../../../ui/forms/CheckboxField'
import { Form } from '../../../ui/forms/Form'
import { Visit } from '../../../ui/pages/Visit'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { PhoneCodeField, phoneCodeErrorKeys } from '../../auth/phoneCode/PhoneCodeField'
import { useMobileCode } from './useMobileCode'

interface Props {
  /** If this is false for a while, for example while the app is locked, the dialog keeps the typed code. */
  readonly open: boolean
  readonly onClose: () => void
}

function UserSMSVerificationDialog({ open, onClose }: Props) {
  const titleId = useId()
  const { id } = useContext(UserContext)
  const [isLast, setLast] = useState(false)
  const close = () => {
    if (isLast) void persistentStorage.set(`sms.verify.ask.${id}`, 'DONT_SHOW')
    onClose()
  }
  const { form, phone, sendFirst } = useMobileCode({ onVerified: close })
  const send = useEffectEvent(sendFirst)
  useEffect(() => void send(), [])

  return (
    <Dialog id="verify-mobile-dialog" open={open} onBack={close} aria-labelledby={titleId}>
      <DialogTitle id={titleId}>
        <FormattedMessage id="Verify_Mobile_Number" />
      </DialogTitle>
      <DialogContent>
        <Form
          form={form}
          actions={
            <DialogActions sx={{ p: 0 }}>
              <CancelButton onClick={close}>
                <FormattedMessage id="Close" />
              </CancelButton>
              <Button type="submit" variant="contained" loading={useSubmitting()}>
                <FormattedMessage id="Submit" />
              </Button>
            </DialogActions>
          }
        >
          <PhoneCodeField
            {...form.field('code', { errorKeys: phoneCodeErrorKeys })}
            introId="We_Just_Texted_You_A_Code_To_Enter"
            phone={phone}
          />
          <CheckboxField name="isLast" label="Do_Not_Show_This_Again" value={isLast} onChange={setLast} />
        </Form>
      </DialogContent>
    </Dialog>
  )
}

/** The dialog isn't part of a page, so its calls need a visit of their own. */
export default (props: Props) => (
  <Visit>
    <UserSMSVerificationDialog {...props} />
  </Visit>
)
