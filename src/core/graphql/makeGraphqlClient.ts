import documentIds from 'virtual:document-ids'
import { ApolloClient, ApolloLink, ServerError } from '@apollo/client'
import { SetContextLink } from '@apollo/client/link/context'
import { BaseHttpLink } from '@apollo/client/link/http'
import { PersistedQueryLink } from '@apollo/client/link/persisted-queries'
import { RetryLink } from '@apollo/client/link/retry'
import { LocalState } from '@apollo/client/local-state'
import { getMainDefinition } from '@apollo/client/utilities'
import { type DocumentNode, Kind } from 'graphql'
import { finalize, from, switchMap, tap, throwError, timeout } from 'rxjs'
import type { AppEvents } from '../services/AppEvent'
import { callsInFlight } from '../services/callsInFlight'
import type { ErrorReporter } from '../services/captureError'
import { csrfTokenStore, isCsrfRefusal, withCsrfToken } from '../services/csrfTokenStore'
import { currentSession, eventOfRefusal } from '../services/currentSession'
import { importWithRetry } from '../services/importWithRetry'
import { makeCache } from './makeCache'

declare module '@apollo/client' {
  namespace ApolloClient {
    namespace DeclareDefaultOptions {
      interface WatchQuery {
        errorPolicy: 'all'
      }
      interface Query {
        errorPolicy: 'all'
      }
      interface Mutate {
        errorPolicy: 'all'
      }
    }
  }
}

interface Options {
  readonly baseUrl: string
  readonly events: AppEvents
  readonly reporter: ErrorReporter | null
  readonly isProduction: boolean
}

/** The client's own status for a refused CSRF token. Such a request is not retried. */
const csrfError = 418

const operationOf = (document: DocumentNode) => {
  const definition = getMainDefinition(document)
  return definition.kind === Kind.OPERATION_DEFINITION ? definition : undefined
}

/** Whether a mutation was started before the last sign-in or sign-out. */
const isOutdated = (operation: ApolloLink.Operation) =>
  (operation.getContext().session ?? currentSession.changes) !== currentSession.changes

/**
 * Whether an answer comes from the host: it has the requested fields or a proper error. A gateway may answer anything.
 */
const isFromHost = (result: ApolloLink.Result, query: DocumentNode) => {
  const { data } = result
  const errors = result.errors ?? []
  if (!Array.isArray(errors) || !errors.every((error) => error?.message)) return false
  if (!data) return errors.length > 0
  return operationOf(query)?.selectionSet.selections.every(
    (field) => field.kind !== Kind.FIELD || Object.hasOwn(data, (field.alias ?? field.name).value),
  )
}

/**
 * The page asks for the user's record even before this script runs. Only the client's first call may use that answer:
 * for later calls it is too old.
 */
const takeAsked = (address: string) => {
  const { asked } = DATA
  DATA.asked = undefined
  return asked?.address === address ? asked.answer : undefined
}

/**
 * Whether this is `CheckAuthentication`. It can always be repeated: it changes nothing, and its answer says who is
 * signed in now.
 */
const isQuestion = (options?: RequestInit) =>
  String(options?.body).includes('"operationName":"CheckAuthentication"')

/** Adds the CSRF token to each request, and stores the new token that an answer may contain. */
const makeFetch =
  (events: AppEvents): typeof fetch =>
  async (address, options) => {
    const session = currentSession.changes
    const response = await (takeAsked(String(address)) ?? fetch(withCsrfToken(String(address)), options))
    const token = response.headers.get('csrf-token')
    if (token) csrfTokenStore.set(token)
    if (response.ok || !isCsrfRefusal(await response.clone().text())) return response

    // All tabs share the session cookie and the token. After a sign-out, or if two tabs open at once, the stored token
    // may belong to the other session. The answer contains the right one, so send the request again.
    if (token && (currentSession.userID === 0 || isQuestion(options)))
      return fetch(withCsrfToken(String(address)), options)
    if (session === currentSession.changes) {
      events.next({ name: 'user.sign-out.request', reason: 'refused' })
    }
    const headers = { 'content-type': 'application/json' }
    return new Response('{}', { status: csrfError, statusText: 'csrfError', headers })
  }

/**
 * The link for live events. Only signed-in users have them, so the socket's code is loaded with the first subscription.
 */
const makeEventsLink = (baseUrl: string, events: AppEvents) => {
  let loading: Promise<ApolloLink> | undefined
  return new ApolloLink((operation, forward) => {
    loading ??= importWithRetry(() => import('./makeSocketLink')).then(({ makeSocketLink }) =>
      makeSocketLink(baseUrl, events),
    )
    return from(loading).pipe(switchMap((link) => link.request(operation, forward)))
  })
}

export const makeGraphqlClient = ({ baseUrl, events, reporter, isProduction }: Options) => {
  const breadcrumbs = new ApolloLink((operation, forward) => {
    const message = `Running graphQL operation ${operation.operationName}`
    reporter?.addBreadcrumb({ category: 'graphql', level: 'info', message })
    return forward(operation)
  })

  const persistedQueries = new PersistedQueryLink({
    generateHash: (document) => documentIds[operationOf(document)?.name?.value ?? ''] ?? '',
    useGETForHashedQueries: true,
  })

  // All attempts of one mutation have the same id, so that the host acts only once. If the user tries again, the caller
  // passes the id of the first call.
  const requestId = new SetContextLink((context, operation) =>
    operationOf(operation.query)?.operation === 'mutation'
      ? { requestID: context.requestID ?? crypto.randomUUID(), session: currentSession.changes }
      : {},
  )

  const watchSession = new ApolloLink((operation, forward) => {
    const session = currentSession.changes
    /** The host answers null to a query for another user's records. */
    const eventOf = (answer: unknown) =>
      answer === null ? 'user.session.refused' : eventOfRefusal(answer as object)
    return forward(operation).pipe(
      tap(({ data }) => {
        // `CheckAuthentication` is the client's reaction to such an event, so it must not cause another one.
        if (operation.operationName === 'CheckAuthentication' || session !== currentSession.changes) return
        const [name] = Object.values(data ?? {}).flatMap((answer) => eventOf(answer) ?? [])
        if (name) events.next({ name })
      }),
    )
  })

  const countCalls = new ApolloLink((operation, forward) =>
    forward(operation).pipe(finalize(callsInFlight.begin())),
  )

  const repeats = new RetryLink({
    delay: { initial: 1000, max: 16_000 },
    attempts: (attempt, operation, error) =>
      attempt < (operation.getContext().attempts ?? 5) &&
      !(ServerError.is(error) && error.statusCode === csrfError) &&
      !isOutdated(operation),
  })

  // Another user may have signed in between two attempts.
  const callOff = new ApolloLink((operation, forward) =>
    isOutdated(operation)
      ? throwError(() => new Error(`${operation.operationName} was called off.`))
      : forward(operation),
  )

  /** `patience` is in ms, for each attempt. Calls have it if the user waits for them and can press again. */
  const limitTime = new ApolloLink((operation, forward) => {
    const patience: number | undefined = operation.getContext().patience
    return patience ? forward(operation).pipe(timeout(patience)) : forward(operation)
  })

  const checkAnswer = new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap((result) => {
        if (!isFromHost(result, operation.query)) throw new Error(`${operation.operationName} has no answer.`)
      }),
    ),
  )

  const http = new BaseHttpLink({
    uri: (operation) => {
      const { requestID } = operation.getContext()
      return `${baseUrl}/graphql${requestID ? `?requestID=${requestID}` : ''}`
    },
    credentials: 'include',
    fetchOptions: { mode: 'cors' },
    fetch: makeFetch(events),
  })

  const link = ApolloLink.split(
    ({ query }) => operationOf(query)?.operation === 'subscription',
    makeEventsLink(baseUrl, events),
    ApolloLink.from([
      watchSession,
      countCalls,
      persistedQueries,
      requestId,
      repeats,
      callOff,
      limitTime,
      checkAnswer,
      http,
    ]),
  )

  return new ApolloClient({
    cache: makeCache(),
    link: breadcrumbs.concat(link),
    localState: new LocalState(),
    devtools: { enabled: !isProduction },
    defaultOptions: {
      watchQuery: { errorPolicy: 'all' },
      query: { errorPolicy: 'all' },
      mutate: { errorPolicy: 'all' },
    },
  })
}
