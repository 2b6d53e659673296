import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import confirmMutation from '../../../../contract/documents/ConfirmMobileCode.graphql'
import requestMutation from '../../../../contract/documents/RequestMobileCode.graphql'
import { serverError } from '../../../../contract/ValidatedError'
import { EventsContext, LocalesContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { publish } from '../../../core/services/AppEvent'
import { usePhoneCode } from '../../auth/phoneCode/usePhoneCode'

/** Verifies the number in the user's profile by a code. The user's record shows when it is verified. */
export function useMobileCode({ onVerified }: { readonly onVerified?: () => void } = {}) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const localesPreferred = useContext(LocalesContext)
  const { id: userId, profiles } = useContext(UserContext)
  const phone = profiles.local.phone.value

  const phoneCode = usePhoneCode({
    requestCode: () =>
      outcomeOfMutation(client, {
        mutation: requestMutation,
        variables: { localesPreferred, phone, userId },
      }),
    confirmCode: async (code, requestID) => {
      const outcome = await outcomeOfMutation(client, {
        mutation: confirmMutation,
        variables: { code, phone, userId },
        context: { requestID },
      })
      if (outcome.kind !== 'done') return outcome
      const { user } = outcome.value
      if (!user) return { kind: 'refused', error: serverError }
      await publish(events, { name: 'user.update', data: user })
      onVerified?.()
      return undefined
    },
  })
  return { ...phoneCode, phone: `+${phone}` as const }
}
