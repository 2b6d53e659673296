import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import type { CreateSignature } from '../../../../contract/generated/documents'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'

type Answer = NonNullable<CreateSignature['CreateSignature']>

/** Returns the `submit` function of a form that sends a document with its pictures. */
export function useSendDocument<Document extends object>(
  mutation: TypedDocumentNode<Record<string, Answer | null>, Document & { userId: number }>,
  onSent: () => void,
) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { id: userId } = useContext(UserContext)
  return async (document: Document, requestID: string) => {
    const outcome = await outcomeOfMutation(client, {
      mutation,
      variables: { ...document, userId },
      context: { requestID },
      // Otherwise the cache would store the pictures together with the answer.
      fetchPolicy: 'no-cache',
    })
    if (outcome.kind !== 'done') return outcome
    const { documents } = outcome.value
    if (documents) events.next({ name: 'user.update', data: { documents } })
    onSent()
    return undefined
  }
}
