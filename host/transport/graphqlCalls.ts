import { readFileSync } from 'node:fs'
import {
  buildSchema,
  type DocumentNode,
  execute,
  GraphQLError,
  getOperationAST,
  Kind,
  type OperationDefinitionNode,
  OperationTypeNode,
  parse,
  validate,
} from 'graphql'
import { serverError } from '../../contract/ValidatedError.ts'
import type { Caller, Host, HostApp } from '../Host.ts'
import type { UserRecord } from '../records/Records.ts'
import { answerCall } from './answerCall.ts'
import { readPersistedDocuments } from './documents.ts'
import { logFailure } from './logFailure.ts'
import { Refusal, refuse } from './Refusal.ts'
import { jsonAnswer } from './StoredAnswers.ts'
import { isJson } from './sender.ts'

export const schema = buildSchema(
  readFileSync(new URL('../../contract/schema.graphql', import.meta.url), 'utf8'),
)

/** Functions by their field in the schema. GraphQL has already checked the arguments. */
export type Queries = Readonly<Record<string, (args: never, caller: Caller) => unknown>>
/** What a mutation returns is put beside `error` in its answer. `refuse` sets `error` instead. */
export type Mutations = Readonly<Record<string, (args: never, caller: Caller) => object>>

/** The session's user. Refuses a mutation that names another user. */
export const signedInUser = ({ host, session }: Caller, userID = session.userID): UserRecord => {
  const user = host.records.users.get(session.userID) ?? refuse('unauthenticated')
  return user.id === userID ? user : refuse('userId')
}

const withError =
  (name: string, act: Mutations[string]) =>
  (args: never, caller: Caller): object => {
    try {
      if (caller.orderedRefusal) refuse(caller.orderedRefusal)
      return { error: null, ...act(args, caller) }
    } catch (error) {
      if (error instanceof Refusal) return { error: error.error }
      logFailure(name, error)
      return { error: serverError }
    }
  }

interface GraphqlRequest {
  readonly query?: string
  readonly operationName?: string
  readonly variables?: Record<string, unknown>
  readonly extensions?: { readonly persistedQuery?: { readonly sha256Hash?: string } }
}

/** Checks the fields and not the operation's name, because anybody can choose that. */
const onlySignsOut = ({ selectionSet }: OperationDefinitionNode) =>
  selectionSet.selections.every((field) => field.kind === Kind.FIELD && field.name.value === 'SignOut')

const jsonOf = (text: string | undefined) => (text ? JSON.parse(text) : undefined)

export function addGraphqlCalls(
  app: HostApp,
  host: Host,
  calls: { readonly queries: Queries; readonly mutations: Mutations },
) {
  const persisted = readPersistedDocuments()
  const roots = {
    ...calls.queries,
    ...Object.fromEntries(Object.entries(calls.mutations).map(([name, act]) => [name, withError(name, act)])),
  }

  /** The document to run, or the errors in it. */
  const documentOf = ({ extensions, query }: GraphqlRequest): DocumentNode | GraphQLError[] => {
    if (!query) {
      const known = persisted.get(extensions?.persistedQuery?.sha256Hash ?? '')
      // The client answers this by sending the full text.
      const extension = { extensions: { code: 'PERSISTED_QUERY_NOT_FOUND' } }
      return known ?? [new GraphQLError('PersistedQueryNotFound', extension)]
    }
    try {
      const document = parse(query, { maxTokens: 5000 })
      const errors = validate(schema, document)
      return errors.length > 0 ? [...errors] : document
    } catch (error) {
      return [error instanceof GraphQLError ? error : new GraphQLError(String(error))]
    }
  }

  app.on(['GET', 'POST'], '/graphql', async (context) => {
    if (context.req.method === 'POST' && !isJson(context.req.header('content-type'))) {
      return context.text('Send JSON.', 415)
    }
    const query = context.req.query()
    const request: GraphqlRequest =
      context.req.method === 'POST'
        ? await context.req.json()
        : {
            ...query,
            variables: jsonOf(query.variables),
            extensions: jsonOf(query.extensions),
          }
    const document = documentOf(request)
    const operation = Array.isArray(document) ? null : getOperationAST(document, request.operationName)
    const isMutation = operation?.operation === OperationTypeNode.MUTATION
    if (isMutation && context.req.method === 'GET') return context.text('Mutations come by POST.', 405)

    const name = operation?.name?.value ?? ''
    const call = {
      name,
      isChange: isMutation,
      // A client that has already dropped its token must still be able to end its session.
      needsCsrfToken: isMutation && !onlySignsOut(operation),
      opensSession: true,
      // Without the document, because a repeated call may send only its id.
      input: JSON.stringify(request.variables ?? {}),
    }
    return answerCall(host, context, call, async (caller) => {
      if (Array.isArray(document)) return { ...jsonAnswer({ errors: document }), isFinal: false }
      const result = await execute({
        schema,
        document,
        rootValue: roots,
        contextValue: caller,
        variableValues: request.variables,
        operationName: request.operationName,
      })
      for (const error of result.errors ?? []) logFailure(name, error)
      return jsonAnswer(result)
    })
  })
}
