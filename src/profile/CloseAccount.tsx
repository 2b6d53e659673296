import Alert from '@mui/material/Alert'
import { useContext, useEffect, useState } from 'react'
import { EventsContext, UserContext } from '../app/contexts/contexts'
import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { Button } from '../ui/controls/Button'
import { MessageDialog } from '../ui/controls/MessageDialog'
import { useForm } from '../ui/forms/useForm'
import { closeAccount } from './profileCalls'

/** The way out for good, which asks first. */
export function CloseAccount({ disabled }: { readonly disabled: boolean }) {
  const events = useContext(EventsContext)
  const { isArchived, profiles } = useContext(UserContext)
  const [isOpen, setOpen] = useState(false)
  const form = useForm({
    name: 'close-account',
    values: {},
    submit: async (_, requestID) => {
      const outcome = await closeAccount(profiles.local.email.value, requestID)
      // It may be closed all the same.
      if (outcome.kind === 'unanswered') events.next({ name: 'cache.fetch.user' })
      if (outcome.kind !== 'done') return outcome
      events.next({ name: 'user.update', data: { isArchived: true } })
      return undefined
    },
  })
  useEffect(() => {
    if (isArchived) events.next({ name: 'user.sign-out.request' })
  }, [events, isArchived])
  const errorText = form.generalErrorText()
  return (
    <>
      <Button
        fullWidth
        color="error"
        disabled={disabled || form.isSubmitting}
        size="large"
        variant="outlined"
        onClick={() => {
          form.clearErrors()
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
            <Button
              color="error"
              loading={form.isSubmitting}
              variant="contained"
              onClick={() => void form.submit()}
            >
              <FormattedMessage id="global.Confirm" />
            </Button>
          </>
        }
      >
        {errorText && (
          <Alert severity="error" sx={{ mt: 2 }}>
            {errorText}
          </Alert>
        )}
      </MessageDialog>
    </>
  )
}
