import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { refusalOf, type ValidatedError } from '../../../contract/ValidatedError'
import type { Outcome } from '../services/outcomeOf'

interface Options<Answer, Variables> {
  readonly mutation: TypedDocumentNode<Record<string, Answer | null>, Variables>
  readonly variables?: Variables
  readonly context?: {
    /** If the user repeats a call that had no answer, pass the id of the first call. */
    readonly requestID?: string
    /** In ms, for each attempt. */
    readonly patience?: number
  }
  /** For callers that write the answer to the cache themselves, together with other changes. */
  readonly fetchPolicy?: 'no-cache'
}

/** Runs a mutation and returns how it ended, as `outcomeOf` does for REST calls. */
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
  // The answer's field is named after the mutation.
  const answer = Object.values(data)[0]
  if (answer?.error === null) return { kind: 'done', value: answer }
  return { kind: 'refused', error: refusalOf(answer?.error) }
}
