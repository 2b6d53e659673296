import Alert from '@mui/material/Alert'
import { useContext, useState } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { NewPasswordField } from '../../../ui/forms/NewPasswordField'
import { PasswordField } from '../../../ui/forms/PasswordField'
import { useForm } from '../../../ui/forms/useForm'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { CurrentPasswordField } from './CurrentPasswordField'

function UserChangePasswordMain() {
  const [isChanged, setChanged] = useState(false)
  return isChanged ? (
    <DonePanel>
      <FormattedMessage id="global.Your_password_has_been_updated" />
    </DonePanel>
  ) : (
    <ChangePasswordForm onChanged={() => setChanged(true)} />
  )
}

function ChangePasswordForm({ onChanged }: { readonly onChanged: () => void }) {
  const { needsPasswordUpdate } = useContext(UserContext)
  const form = useChangePassword(onChanged)
  return (
    <>
      {needsPasswordUpdate && (
        <Alert severity="info" sx={{ mb: 3 }}>
          <FormattedMessage id="User_Needs_Password_Update" />
        </Alert>
      )}
      <Form
        form={form}
        actions={
          <SubmitButton>
            <FormattedMessage id="global.Save" />
          </SubmitButton>
        }
      >
        <CurrentPasswordField {...form.field('oldPassword')} />
        <NewPasswordField
          {...form.field('newPassword', { errorKeys: ['newPassword', 'zxcvbn'] })}
          label="global.New_Password"
        />
        <PasswordField {...form.field('confirmNewPassword')} isNew label="global.Confirm_New_Password" />
      </Form>
    </>
  )
}

const useChangePassword = (onChanged: () => void) => {
  const events = useContext(EventsContext)
  const { id: userId } = useContext(UserContext)

  return useForm({
    name: 'change-password',
    values: { oldPassword: '', newPassword: '', confirmNewPassword: '' },
    validate: async (values) => (await import('./validateChangePassword')).validateChangePassword(values),
    submit: async (change, requestID) => {
      const outcome = await outcomeOf(
        request
          .post('/server/user/change-password')
          .requestID(requestID)
          .send({ ...change, userId }),
      )
      if (outcome.kind !== 'done') return outcome
      onChanged()
      events.next({ name: 'user.password.change.success' })
      return undefined
    },
  })
}

export default withPageDefaults({ userAuthentication: [true, 'NEEDS_PASSWORD_UPDATE'] })(
  UserChangePasswordMain,
)
