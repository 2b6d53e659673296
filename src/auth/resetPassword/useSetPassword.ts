/*
 * Sends a new password together with its token and hands a done answer to finishSignIn, whose
 * result becomes the form's outcome. Any other outcome goes back to the form unchanged, and no
 * sign-in is tried.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import resetPasswordDocument from '../../../contract/documents/ResetPassword.graphql'
import type { User } from '../../../contract/records'
import type { ValidatedError } from '../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'
import type { FormOutcome } from '../../ui/forms/submitForm'
import { useFinishSignIn } from '../signIn/useFinishSignIn'
import type { NewPassword } from './validateNewPassword'

interface ResetPasswordRequest extends NewPassword {
  readonly appID?: number
  readonly isPhoneShell: boolean | 'android' | 'ios'
  readonly token: string
  /**
   * A number here, whereas the address and useResetCode hold it as text, so it has to be converted
   * on the way.
   */
  readonly userId: number
}

const resetPasswordMutation: TypedDocumentNode<
  { ResetPassword: { error: ValidatedError | null; user: User | null } },
  ResetPasswordRequest
> = resetPasswordDocument

/** Sets the password of whoever holds the token and signs them in; ends without an outcome once they are. */
export function useSetPassword() {
  const client = useApolloClient()
  const finishSignIn = useFinishSignIn('reset-password')
  return async (variables: ResetPasswordRequest, requestID: string): Promise<FormOutcome> => {
    const context = { requestID }
    const outcome = await outcomeOfMutation(client, { mutation: resetPasswordMutation, variables, context })
    // By its type the user may still be null in a done answer, so finishSignIn gets the whole
    // answer.
    return outcome.kind === 'done' ? finishSignIn(outcome.value) : outcome
  }
}
