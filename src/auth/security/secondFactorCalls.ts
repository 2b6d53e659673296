/*
 * Sends a user a code and checks the one they type. Both calls put the same key beside the user's
 * id, so the check asks about the same purpose the code was sent for.
 */
import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import sendDocument from '../../../contract/documents/SendUserAuthenticationCode.graphql'
import verifyDocument from '../../../contract/documents/VerifyUserAuthenticationCode.graphql'
import type { ValidatedError } from '../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'

interface Subject {
  readonly key: string
  readonly userID: number
}
interface SendAnswer {
  readonly error: ValidatedError | null
  readonly deliveryMethod: 'EMAIL' | 'PHONE' | null
}
interface VerifyAnswer {
  readonly error: ValidatedError | null
  /**
   * A done outcome alone doesn't say that the code was right: callers have to look at this and at
   * hasExpired, and either may be null.
   */
  readonly isValid: boolean | null
  readonly hasExpired: boolean | null
}

const sendMutation: TypedDocumentNode<{ SendUserAuthenticationCode: SendAnswer }, Subject> = sendDocument
const verifyMutation: TypedDocumentNode<
  { VerifyUserAuthenticationCode: VerifyAnswer },
  Subject & { readonly code: string }
> = verifyDocument

const key = 'high-risk-transaction'

export const sendUserAuthenticationCode = (client: ApolloClient, userID: number) =>
  outcomeOfMutation(client, { mutation: sendMutation, variables: { key, userID } })

/**
 * The key comes after the spread, so nothing in the variables can replace it.
 */
export const verifyUserAuthenticationCode = (
  client: ApolloClient,
  variables: { readonly code: string; readonly userID: number },
  requestID: string,
) =>
  outcomeOfMutation(client, {
    mutation: verifyMutation,
    variables: { ...variables, key },
    context: { requestID },
  })
