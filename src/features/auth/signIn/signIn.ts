import type { ApolloClient } from '@apollo/client'
import signInMutation from '../../../../contract/documents/SignIn.graphql'
import type { SignInVariables } from '../../../../contract/generated/documents'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'

export const signIn = (client: ApolloClient, variables: SignInVariables, requestID: string) =>
  outcomeOfMutation(client, { mutation: signInMutation, variables, context: { requestID } })
