import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import resendMutation from '../../../../contract/documents/PasswordForgotPhoneCodeResend.graphql'
import submitMutation from '../../../../contract/documents/PasswordForgotPhoneCodeSubmit.graphql'
import { serverError } from '../../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { useLocale } from '../../../locale/messages/MessagesContext'
import { usePhoneCode } from '../phoneCode/usePhoneCode'

interface PhoneOfUser {
  readonly phone: string
  readonly userId: string
}

/** Exchanges the code from a text message for the token that is needed to set a new password. */
export function useResetCode(phoneOfUser: PhoneOfUser) {
  const client = useApolloClient()
  const localesPreferred = useLocale()
  const [token, setToken] = useState<string | null>(null)
  const { form, resend } = usePhoneCode({
    requestCode: () =>
      outcomeOfMutation(client, {
        mutation: resendMutation,
        variables: { ...phoneOfUser, localesPreferred },
      }),
    confirmCode: async (code, requestID) => {
      const outcome = await outcomeOfMutation(client, {
        mutation: submitMutation,
        variables: { ...phoneOfUser, code },
        context: { requestID },
      })
      if (outcome.kind !== 'done') return outcome
      if (!outcome.value.token) return { kind: 'refused', error: serverError }
      setToken(outcome.value.token)
      return undefined
    },
  })
  return { form, resend, token }
}
