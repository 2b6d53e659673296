import type { ApolloClient } from '@apollo/client'
import sendMutation from '../../../../contract/documents/SendUserAuthenticationCode.graphql'
import verifyMutation from '../../../../contract/documents/VerifyUserAuthenticationCode.graphql'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'

const key = 'high-risk-transaction'

export const sendUserAuthenticationCode = (client: ApolloClient, userID: number) =>
  outcomeOfMutation(client, { mutation: sendMutation, variables: { key, userID } })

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
