import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { refusalOf, type ValidatedError } from '../../../contract/ValidatedError'
import type { Outcome } from '../services/outcomeOf'

interface Options<Answer, Variables> {
  readonly mutation: TypedDocumentNode<Record<string, Answer | null>, Variables>
  readonly variables?: Variables
  readonly context?: {
    /** The same for a call that a user repeats because it had no answer. */
    readonly requestID?: string
  }
  /** For a caller that brings the answer into the cache itself, in one go with what follows from it. */
  readonly fetchPolicy?: 'no-cache'
}

/** Runs a mutation and tells its endings apart, as `outcomeOf` does for REST calls. */
export const outcomeOfMutation = async <
  Answer extends { error: ValidatedError | null },
  Variables extends OperationVariables,
>(
  client: ApolloClient,
  { context, fetchPolicy, mutation, variables }: Options<Answer, Variables>,
): Promise<Outcome<Answer>> => {
  const options = { context, fetchPolicy, mutation, variables } as ApolloClient.MutateOptions<
    Record<string, Answer | null>
  >
  const { data } = await client.mutate(options).catch(() => ({ data: undefined }))
  if (!data) return { kind: 'unanswered' }
  // The answer stands under the mutation's own name.
  const answer = Object.values(data)[0]
  if (answer?.error === null) return { kind: 'done', value: answer }
  return { kind: 'refused', error: refusalOf(answer?.error) }
}
