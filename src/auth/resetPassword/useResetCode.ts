/*
 * Runs two forms over one store: the first submits the typed code, the second asks for another
 * message. A code that is accepted ends in the token state, which tells the page to move on.
 * Refusals of either go back to its form as outcomes.
 */
import { useApolloClient } from '@apollo/client/react'
import { useContext, useState } from 'react'
import resendMutation from '../../../contract/documents/PasswordForgotPhoneCodeResend.graphql'
import submitMutation from '../../../contract/documents/PasswordForgotPhoneCodeSubmit.graphql'
import { serverError } from '../../../contract/ValidatedError'
import { EventsContext } from '../../app/contexts/contexts'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'
import { useLocale } from '../../locale/messages/MessagesContext'
import { FormStore } from '../../ui/forms/FormStore'
import { useForm } from '../../ui/forms/useForm'

interface PhoneOfUser {
  readonly phone: string
  readonly userId: string
}

const name = 'user.phone.verify'

/** Trades the code of a text message for the token that sets a new password. */
export function useResetCode(phoneOfUser: PhoneOfUser) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const localesPreferred = useLocale()
  const [token, setToken] = useState<string | null>(null)
  // Both requests show their refusals at the one field.
  const [values] = useState(() => new FormStore({ code: '' }))

  const form = useForm({
    name,
    values,
    // The check is imported when it is needed, which keeps it out of the code loaded with the
    // page.
    validate: async (typed) => (await import('../phoneCode/validateCode')).validateCode(typed),
    submit: async ({ code }, requestID) => {
      const outcome = await outcomeOfMutation(client, {
        mutation: submitMutation,
        variables: { ...phoneOfUser, code },
        context: { requestID },
      })
      if (outcome.kind !== 'done') return outcome
      // A done answer without a token leaves no way to the next page, so it counts as a server
      // error.
      if (!outcome.value.token) return { kind: 'refused', error: serverError }
      setToken(outcome.value.token)
      return undefined
    },
  })

  const resend = useForm({
    name,
    values,
    // Has no check of the values, because an empty or half-typed code must not stop someone from
    // asking for a new one. The success event goes out only when the request is done.
    submit: async () => {
      const variables = { ...phoneOfUser, localesPreferred }
      const outcome = await outcomeOfMutation(client, { mutation: resendMutation, variables })
      if (outcome.kind === 'done') events.next({ name: 'user.phone.code.resend.success' })
      return outcome
    },
  })
  return { form, resend: resend.submit, token }
}
