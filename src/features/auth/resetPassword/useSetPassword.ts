import { useApolloClient } from '@apollo/client/react'
import resetPasswordMutation from '../../../../contract/documents/ResetPassword.graphql'
import type { ResetPasswordVariables } from '../../../../contract/generated/documents'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import type { Path } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { useFinishSignIn } from '../signIn/useFinishSignIn'

/**
 * Sets the password of the user to whom the token belongs, and signs the user in. Returns undefined if both have
 * worked.
 */
export function useSetPassword() {
  const client = useApolloClient()
  const finishSignIn = useFinishSignIn('reset-password')
  const [path, navigate] = useLocation()
  return async (variables: ResetPasswordVariables, requestID: string): Promise<FormOutcome> => {
    const context = { requestID }
    const outcome = await outcomeOfMutation(client, { mutation: resetPasswordMutation, variables, context })
    if (outcome.kind !== 'done') return outcome
    // After the sign-in, the page is rendered again and opens the next page.
    navigate(path as Path, { replace: true, state: { isDone: true } })
    return finishSignIn(outcome.value)
  }
}
