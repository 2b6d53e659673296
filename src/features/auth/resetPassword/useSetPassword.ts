import { useApolloClient } from '@apollo/client/react'
import resetPasswordMutation from '../../../../contract/documents/ResetPassword.graphql'
import type { ResetPasswordVariables } from '../../../../contract/generated/documents'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import type { Path } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { useFinishSignIn } from '../signIn/useFinishSignIn'

/** Sets the password of whoever holds the token and signs them in; ends without an outcome once they are. */
export function useSetPassword() {
  const client = useApolloClient()
  const finishSignIn = useFinishSignIn('reset-password')
  const [path, navigate] = useLocation()
  return async (variables: ResetPasswordVariables, requestID: string): Promise<FormOutcome> => {
    const context = { requestID }
    const outcome = await outcomeOfMutation(client, { mutation: resetPasswordMutation, variables, context })
    if (outcome.kind !== 'done') return outcome
    // Signing in draws the page anew, which leads on.
    navigate(path as Path, { replace: true, state: { isDone: true } })
    return finishSignIn(outcome.value)
  }
}
