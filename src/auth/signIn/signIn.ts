/*
 * Sends a password sign-in as a GraphQL mutation. `signIn` hands the request record to
 * `outcomeOfMutation` as the variables, while the request ID travels apart from them in the Apollo
 * context.
 */
import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import signInDocument from '../../../contract/documents/SignIn.graphql'
import type { User } from '../../../contract/records'
import type { ValidatedError } from '../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'
import type { InputType } from '../../ui/forms/HandleTextField'

interface SignInRequest {
  readonly appId: number
  readonly deviceId?: string
  readonly handle: string
  readonly handlePrefix?: string
  readonly isPhoneShell: boolean
  readonly password: string
  /** Stored credentials come without it; the host then looks at the handle. */
  readonly type?: InputType
}

interface SignInAnswer {
  readonly error: ValidatedError | null
  readonly user: User | null
}

/**
 * The annotation fixes the shape of variables and answer for the imported document, so `signIn`
 * needs no type arguments of its own.
 */
const signInMutation: TypedDocumentNode<{ SignIn: SignInAnswer }, SignInRequest> = signInDocument

/** Starts a session for whoever knows the password. */
export const signIn = (client: ApolloClient, variables: SignInRequest, requestID: string) =>
  outcomeOfMutation(client, { mutation: signInMutation, variables, context: { requestID } })
