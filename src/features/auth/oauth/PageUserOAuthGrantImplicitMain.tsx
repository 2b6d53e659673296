import { useApolloClient, useQuery } from '@apollo/client/react'
import Box from '@mui/material/Box'
import { useMemo, useState } from 'react'
import { useSearch } from 'wouter'
import grantMutation from '../../../../contract/documents/GrantImplicitOAuthPermissions.graphql'
import clientQuery from '../../../../contract/documents/OAuthClient.graphql'
import { errorKeyOf, refusalOf } from '../../../../contract/ValidatedError'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { MessageWithButton } from '../../../ui/controls/MessageWithButton'
import { MessageWithTwoButtons } from '../../../ui/controls/MessageWithTwoButtons'
import { SpinnerWithLoadingText } from '../../../ui/controls/SpinnerWithLoadingText'
import { useForm } from '../../../ui/forms/useForm'
import { errorKey } from '../../../ui/forms/validationErrors'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { addressAfterGrant, type Grant, secondsGranted } from './addressAfterGrant'
import type { GrantRequest } from './validateGrant'

const clientFailure = <FormattedMessage id="Grant_OAuth_Permissions_Client_Failure" />

/** The user's answer to another application that wants to act for them. */
function useGrant(parameters: Readonly<Record<string, string>>) {
  const client = useApolloClient()
  const [grant, setGrant] = useState<Grant | null>(null)
  const form = useForm<{ readonly allow: boolean }, GrantRequest>({
    name: 'oauth.grant.implicit',
    values: { allow: false },
    validate: async ({ allow }) => (await import('./validateGrant')).validateGrant({ ...parameters, allow }),
    submit: async (variables, requestID) => {
      const context = { requestID }
      const { data } = await client
        .mutate({ mutation: grantMutation, variables, context })
        .catch(() => ({ data: undefined }))
      const answer = data?.GrantImplicitOAuthPermissions
      const error = answer?.error && refusalOf(answer.error)
      if (error && errorKeyOf(error) !== 'userDenied') return { kind: 'refused', error }
      if (!answer?.redirect_uri) return { kind: 'unanswered' }
      setGrant(answer)
      return undefined
    },
  })
  const decide = (allow: boolean) => () => {
    form.setValues({ allow })
    void form.submit()
  }
  const [error] = form.validationErrors
  // All other refusals are about the application's request, which the user can't correct.
  const errorText = error && errorKey(error) !== 'serverError' ? clientFailure : form.generalErrorText()
  return { decide, errorText, grant, isSubmitting: useSubmitting() }
}

function PageUserOAuthGrantImplicitMain() {
  const search = useSearch()
  const parameters = useMemo(() => Object.fromEntries(new URLSearchParams(search)), [search])
  const { client_id: clientID = '', scope = '' } = parameters
  const { data, loading, refetch } = useQuery(clientQuery, {
    variables: { clientID },
    errorPolicy: 'all',
    notifyOnNetworkStatusChange: true,
  })
  const { decide, errorText, grant, isSubmitting } = useGrant(parameters)
  const [isAddressRefused, setAddressRefused] = useState(false)

  const client = data?.oAuthClient
  if (isSubmitting || (loading && !client)) return <SpinnerWithLoadingText />
  if (!client || scope.trim() !== 'transfer_money') {
    return (
      <MessageWithButton
        labelId="Try_Again"
        messageId="Grant_OAuth_Permissions_Client_Failure"
        onClick={() => void refetch()}
      />
    )
  }

  const clientName = <strong>{client.displayName}</strong>
  const clientURI = <strong>{client.domainURI}</strong>
  if (grant) {
    const leave = () => {
      const address = addressAfterGrant(grant)
      if (address) globalThis.location.assign(address)
      else setAddressRefused(true)
    }
    return (
      <MessageWithButton
        errorText={isAddressRefused && clientFailure}
        labelId="global.OK"
        messageId={grant.access_token ? 'Grant_OAuth_Permissions_Success' : 'Grant_OAuth_Permissions_Failure'}
        messageValues={{ clientName, clientURI }}
        onClick={leave}
      />
    )
  }
  return (
    <MessageWithTwoButtons
      errorText={errorText}
      messageBody={
        <>
          <FormattedMessage
            id="Grant_OAuth_Permissions_Body"
            values={{ clientName, time: secondsGranted / 60 }}
          />
          <Box component="ul" sx={{ pl: 3, textAlign: 'left' }}>
            <li>
              <FormattedMessage id="Grant_OAuth_Permissions_Item_transfer_money" values={{ clientURI }} />
            </li>
          </Box>
        </>
      }
      onClick1={decide(false)}
      onClick2={decide(true)}
    />
  )
}

export default withPageDefaults()(PageUserOAuthGrantImplicitMain)
