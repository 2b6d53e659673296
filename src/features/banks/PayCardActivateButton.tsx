import { useApolloClient } from '@apollo/client/react'
import type { ButtonProps } from '@mui/material/Button'
import { useContext, useState } from 'react'
import { BankFields } from '../../../contract/documents/fragments.graphql'
import { LINKED_ACCOUNT_STATUS } from '../../../contract/enumerations'
import type { UserBank } from '../../../contract/records'
import { EventsContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { useForm } from '../../ui/forms/useForm'
import { useSubmitting } from '../../ui/pages/VisitContext'
import { activatePayCard } from './linkedAccountCalls'

interface Props extends Pick<ButtonProps, 'variant'> {
  readonly payCard: UserBank
}

/** Activates a paycard. The card's status shows a success, a notice shows a failure. */
export function PayCardActivateButton({ payCard, variant }: Props) {
  const { cache } = useApolloClient()
  const events = useContext(EventsContext)
  const isSubmitting = useSubmitting()
  const [isSending, setSending] = useState(false)

  const tellFailure = () => {
    const latest = cache.readFragment({ id: `UserBank:${payCard.id}`, ...BankFields })
    if (latest?.accountStatus !== LINKED_ACCOUNT_STATUS.LINKED) {
      events.next({ name: 'wallet.paycard.activation.failure' })
    }
  }
  const form = useForm({
    name: 'paycard.activate',
    values: {},
    submit: async (_, requestID) => {
      setSending(true)
      const outcome = await activatePayCard(payCard, requestID)
      setSending(false)
      if (outcome.kind === 'done')
        events.next({ name: 'wallet.paycards.activate.success', data: outcome.value })
      // The card may be active anyway, such as after a lost answer. So load it again before showing a failure.
      else events.next({ name: 'cache.fetch.user', onUpdate: tellFailure })
      return outcome
    },
  })
  return (
    <Button disabled={isSubmitting && !isSending} loading={isSending} variant={variant} onClick={form.submit}>
      <FormattedMessage id="Activate" />
    </Button>
  )
}
