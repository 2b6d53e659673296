import { useContext, useState } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import { useForm } from '../../../ui/forms/useForm'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { CurrentPasswordField } from '../../auth/security/CurrentPasswordField'

function UserChangeEmailMain() {
  const { form, sentTo } = useChangeEmail()
  if (sentTo) {
    return (
      <DonePanel to="/">
        <FormattedMessage
          id="global.Sent a verification email to {email}"
          values={{ email: <strong>{sentTo}</strong> }}
        />
      </DonePanel>
    )
  }
  return (
    <Form
      form={form}
      actions={
        <SubmitButton>
          <FormattedMessage id="global.Save" />
        </SubmitButton>
      }
    >
      <TextField
        label="global.Email_Address"
        type="email"
        autoComplete="email"
        {...form.field('newEmail', { errorKeys: ['newEmail', 'newEmailExists'] })}
      />
      <CurrentPasswordField {...form.field('password')} />
    </Form>
  )
}

/** The host sends a link to the new address. The address only counts after the user has opened this link. */
const useChangeEmail = () => {
  const events = useContext(EventsContext)
  const { id: userId, localesPreferred, profiles } = useContext(UserContext)
  const oldEmail = profiles.local.email.value
  const [asked, setAsked] = useState('')

  const form = useForm({
    name: 'change-email',
    values: { newEmail: oldEmail, password: '' },
    validate: async (typed) =>
      (await import('./validateChangeEmail')).validateChangeEmail({
        ...typed,
        ...(oldEmail && { oldEmail }),
      }),
    submit: async (change, requestID) => {
      setAsked(change.newEmail)
      const outcome = await outcomeOf(
        request
          .post('/server/user/change-email')
          .requestID(requestID)
          .send({ ...change, localesPreferred, userId })
          .timeout(30_000),
      )
      // If the answer was lost, the address may have changed. If it came late, the user may already have verified the
      // address.
      if (outcome.kind !== 'refused') events.next({ name: 'cache.fetch.user' })
      if (outcome.kind !== 'done') return outcome
      const email = { preverified: false, value: change.newEmail, verified: false }
      events.next({ name: 'user.update', data: { profiles: { local: { email } } } })
      return undefined
    },
  })
  // The user's record shows the change, even if the answer was lost.
  return { form, sentTo: asked === oldEmail ? asked : '' }
}

export default withPageDefaults()(UserChangeEmailMain)
