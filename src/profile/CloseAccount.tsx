import Box from '@mui/material/Box'
import { useContext, useId, useState } from 'react'
import { EventsContext, MetadataContext, UserContext } from '../app/contexts/contexts'
import { CurrentPasswordField } from '../auth/security/CurrentPasswordField'
import { validatePassword } from '../auth/security/validatePassword'
import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { Button } from '../ui/controls/Button'
import { MessageDialog } from '../ui/controls/MessageDialog'
import { Form } from '../ui/forms/Form'
import { useForm } from '../ui/forms/useForm'
import { closeAccount } from './profileCalls'

/** The way out for good, which asks first. */
export function CloseAccount() {
  const events = useContext(EventsContext)
  const { disableProfileEditing = false } = useContext(MetadataContext)
  const { email } = useContext(UserContext).profiles.local
  const formId = useId()
  const [isOpen, setOpen] = useState(false)
  const form = useForm({
    name: 'close-account',
    values: { password: '' },
    validate: validatePassword,
    submit: async ({ password }, requestID) => {
      const outcome = await closeAccount({ email: email.value, password }, requestID)
      // It may be closed all the same.
      if (outcome.kind === 'unanswered') events.next({ name: 'cache.fetch.user' })
      if (outcome.kind !== 'done') return outcome
      events.next({ name: 'user.update', data: { isArchived: true } })
      return undefined
    },
  })
  return (
    <>
      <Button
        fullWidth
        color="error"
        disabled={disableProfileEditing || form.isSubmitting}
        size="large"
        variant="outlined"
        onClick={() => {
          form.clearErrors()
          form.setValues({ password: '' })
          setOpen(true)
        }}
      >
        <FormattedMessage id="Close_Account" />
      </Button>
      <MessageDialog
        open={isOpen}
        titleId="Account_Closure_Warning"
        text={<FormattedMessage id="Account_Closure_Confirmation" />}
        actions={
          <>
            <Button disabled={form.isSubmitting} onClick={() => setOpen(false)}>
              <FormattedMessage id="global.Cancel" />
            </Button>
            <Button color="error" form={formId} loading={form.isSubmitting} type="submit" variant="contained">
              <FormattedMessage id="global.Confirm" />
            </Button>
          </>
        }
      >
        <Box sx={{ mt: 2 }}>
          <Form form={form} id={formId}>
            <CurrentPasswordField {...form.field('password')} />
          </Form>
        </Box>
      </MessageDialog>
    </>
  )
}
