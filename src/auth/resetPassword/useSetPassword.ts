import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import resetPasswordDocument from '../../../contract/documents/ResetPassword.graphql'
import type { User } from '../../../contract/records'
import { serverError, type ValidatedError } from '../../../contract/ValidatedError'
import { EventsContext } from '../../app/contexts/contexts'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'
import type { Outcome } from '../../app/services/outcomeOf'
import type { NewPassword } from './validateNewPassword'

interface ResetPasswordRequest extends NewPassword {
  readonly appID?: number
  readonly isPhoneShell: boolean | 'android' | 'ios'
  readonly token: string
  readonly userId: number
}

const resetPasswordMutation: TypedDocumentNode<
  { ResetPassword: { error: ValidatedError | null; user: User | null } },
  ResetPasswordRequest
> = resetPasswordDocument

/** Sets the password of whoever holds the token and signs them in; then calls `onSignedIn`. */
export function useSetPassword() {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  return async (
    variables: ResetPasswordRequest,
    requestID: string,
    onSignedIn?: () => void,
  ): Promise<Outcome<unknown> | undefined> => {
    const context = { requestID }
    const outcome = await outcomeOfMutation(client, { mutation: resetPasswordMutation, variables, context })
    if (outcome.kind !== 'done') return outcome
    const { user } = outcome.value
    if (!user?.id) return { kind: 'refused', error: serverError }
    return new Promise((resolve) => {
      const onUpdate = () => {
        onSignedIn?.()
        resolve(undefined)
      }
      events.next({ name: 'user.reset-password.success', data: { user }, onUpdate })
    })
  }
}
