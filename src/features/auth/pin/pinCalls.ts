import type { ApolloClient } from '@apollo/client'
import assertPinMutation from '../../../../contract/documents/AssertPin.graphql'
import createPinMutation from '../../../../contract/documents/CreatePin.graphql'
import managePinMutation from '../../../../contract/documents/ManagePin.graphql'
import type {
  AssertPinVariables,
  CreatePinVariables,
  ManagePinVariables,
} from '../../../../contract/generated/documents'
import type { User } from '../../../../contract/records'
import { serverError } from '../../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import type { Outcome } from '../../../core/services/outcomeOf'

interface ChangedUser extends Pick<User, 'id'> {
  readonly auth: Pick<User['auth'], 'pin'>
}

/**
 * The host answers with the changed user, and the cache updates this user by its id. So all screens show the PIN's new
 * state at once. An answer without the user doesn't prove that the change was made.
 */
const withUser = <Answer extends { readonly user: ChangedUser | null }>(
  outcome: Outcome<Answer>,
): Outcome<Answer> =>
  outcome.kind === 'done' && !outcome.value.user?.id ? { kind: 'refused', error: serverError } : outcome

export const assertPin = (client: ApolloClient, variables: AssertPinVariables, requestID: string) =>
  outcomeOfMutation(client, { mutation: assertPinMutation, variables, context: { requestID } })

export const createPin = async (client: ApolloClient, variables: CreatePinVariables, requestID: string) =>
  withUser(
    await outcomeOfMutation(client, { mutation: createPinMutation, variables, context: { requestID } }),
  )

export const managePin = async (client: ApolloClient, variables: ManagePinVariables) =>
  withUser(await outcomeOfMutation(client, { mutation: managePinMutation, variables }))
