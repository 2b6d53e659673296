import type { ApolloClient } from '@apollo/client'
import signInMutation from '../../../../contract/documents/SignIn.graphql'
import type { SignInVariables } from '../../../../contract/generated/documents'
import { thisDevice } from '../../../core/device/thisDevice'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'

type Credentials = Omit<SignInVariables, 'deviceId' | 'isPhoneShell'>

export const signIn = async (client: ApolloClient, credentials: Credentials, requestID: string) =>
  outcomeOfMutation(client, {
    mutation: signInMutation,
    variables: { ...credentials, ...(await thisDevice()) },
    context: { requestID },
  })
