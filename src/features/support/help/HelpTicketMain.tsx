/*
 * Takes a title and a description and posts them as a help ticket. The main component holds only
 * whether the ticket was sent, and swaps the form for a confirmation then. The hook connects
 * validation, the request and the reset of the values.
 */
import { useContext, useState } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form, FormAlert } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import { useForm } from '../../../ui/forms/useForm'
import { useLeftForm } from '../../../ui/forms/useLeftForm'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

function HelpTicketMain() {
  const [isSent, setSent] = useState(false)
  return isSent ? (
    <DonePanel>
      <FormattedMessage id="global.Submitted_a_Help_Ticket" />
    </DonePanel>
  ) : (
    <HelpTicketForm onSent={() => setSent(true)} />
  )
}

function HelpTicketForm({ onSent }: { readonly onSent: () => void }) {
  const form = useHelpTicket(onSent)
  return (
    <Form form={form} actions={<SubmitButton />}>
      <TextField {...form.field('title', { errorKeys: ['title', 'not'] })} label="global.Issue_Title" />
      <TextField
        {...form.field('description', { errorKeys: ['description', 'serverError'] })}
        label="global.Issue_Description"
        maxRows={5}
      />
      {form.errorText('zendeskError') && (
        <FormAlert>
          <FormattedMessage id="Zendesk_Server_Error" />
        </FormAlert>
      )}
    </Form>
  )
}

/**
 * Serves both as the starting values and as what the form is reset to after sending.
 */
const noTicket = { title: '', description: '' }

const useHelpTicket = (onSent: () => void) => {
  const { id: userId } = useContext(UserContext)

  const form = useForm({
    name: 'help-ticket.submit',
    values: useLeftForm(noTicket),
    // The validator is imported when validation runs, not together with the page. The form has no
    // fields for the attachment and the user's id, but HelpTicket requires both, so they are added
    // here.
    validate: async (values) =>
      (await import('./validateHelpTicket')).validateHelpTicket({ ...values, attachment: null, userId }),
    submit: async (ticket, requestID) => {
      const outcome = await outcomeOf(request.post('/server/user/tickets').requestID(requestID).send(ticket))
      // Any other outcome goes back to the form as it is; the typed text stays and no confirmation
      // appears.
      if (outcome.kind !== 'done') return outcome
      // Emptied before onSent replaces the form with the confirmation.
      form.setValues(noTicket)
      onSent()
      return undefined
    },
  })
  return form
}

export default withPageDefaults()(HelpTicketMain)
