/*
 * Runs the three PIN mutations and gives callers an outcome to look at. Checking a PIN passes the
 * outcome on as it comes, while creating and managing one go through withUser, which refuses a
 * done answer that lacks its user. The first two carry a request id in their context, and managing
 * does not.
 */
import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import assertPinDocument from '../../../contract/documents/AssertPin.graphql'
import createPinDocument from '../../../contract/documents/CreatePin.graphql'
import managePinDocument from '../../../contract/documents/ManagePin.graphql'
import type { UserPin } from '../../../contract/records'
import { serverError, type ValidatedError } from '../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'
import type { Outcome } from '../../app/services/outcomeOf'

interface Answer {
  readonly error: ValidatedError | null
}

interface UserAnswer extends Answer {
  /** Reaches the cache by its id, so the screens know the PIN's new state at once. */
  readonly user: { readonly id: number; readonly auth: { readonly pin: UserPin } } | null
}

/**
 * Ties the mutation's name to the key of its result: with 'AssertPin' the data has the type {
 * AssertPin: Answer }.
 */
type Mutation<Name extends string, Result extends Answer, Variables> = TypedDocumentNode<
  Record<Name, Result>,
  Variables
>

const assertPinMutation: Mutation<'AssertPin', Answer, { pin: string; userId: number }> = assertPinDocument
const createPinMutation: Mutation<
  'CreatePin',
  UserAnswer,
  { pin: string; confirmPin: string; userId: number }
> = createPinDocument
const managePinMutation: Mutation<'ManagePin', UserAnswer, { pinState: boolean; userId: number }> =
  managePinDocument

/** Without the changed user nothing proves that the change was made. */
const withUser = (outcome: Outcome<UserAnswer>): Outcome<UserAnswer> =>
  outcome.kind === 'done' && !outcome.value.user?.id ? { kind: 'refused', error: serverError } : outcome

/**
 * Its answer has no user, so there is nothing for withUser to check.
 */
export const assertPin = (
  client: ApolloClient,
  variables: { pin: string; userId: number },
  requestID: string,
) => outcomeOfMutation(client, { mutation: assertPinMutation, variables, context: { requestID } })

/**
 * Both entries go to the server, and they are not compared here. A done answer whose user is null,
 * or has the id 0, comes back as refused with serverError.
 */
export const createPin = async (
  client: ApolloClient,
  variables: { pin: string; confirmPin: string; userId: number },
  requestID: string,
) =>
  withUser(
    await outcomeOfMutation(client, { mutation: createPinMutation, variables, context: { requestID } }),
  )

export const managePin = async (client: ApolloClient, variables: { pinState: boolean; userId: number }) =>
  withUser(await outcomeOfMutation(client, { mutation: managePinMutation, variables }))
