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
import { loadPatiently } from '../services/loadPatiently'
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

/** Stands for the host's refusal of our token, so that the request is not repeated. */
const csrfError = 418

const operationOf = (document: DocumentNode) => {
  const definition = getMainDefinition(document)
  return definition.kind === Kind.OPERATION_DEFINITION ? definition : undefined
}

/** Whether a mutation was asked for before the last sign-in or sign-out. */
const isOutdated = (operation: ApolloLink.Operation) =>
  (operation.getContext().session ?? currentSession.changes) !== currentSession.changes

/** The host answers with the fields that were asked for, or says why not. A gateway may answer anything. */
const isFromHost = (result: ApolloLink.Result, query: DocumentNode) => {
  const { data } = result
  const errors = result.errors ?? []
  if (!Array.isArray(errors) || !errors.every((error) => error?.message)) return false
  if (!data) return errors.length > 0
  return operationOf(query)?.selectionSet.selections.every(
    (field) => field.kind !== Kind.FIELD || Object.hasOwn(data, (field.alias ?? field.name).value),
  )
}

/** The answer that the page itself has asked for. Only the client's first call may take it: for later ones it is too old. */
const takeAsked = (address: string) => {
  const { asked } = DATA
  DATA.asked = undefined
  return asked?.address === address ? asked.answer : undefined
}

/** Changes nothing, whoever has signed in meanwhile: the answer tells. */
const isQuestion = (options?: RequestInit) =>
  String(options?.body).includes('"operationName":"CheckAuthentication"')

/** Adds the CSRF token to each request and keeps the one that an answer brings. */
const makeFetch =
  (events: AppEvents): typeof fetch =>
  async (address, options) => {
    const session = currentSession.changes
    const response = await (takeAsked(String(address)) ?? fetch(withCsrfToken(String(address)), options))
    const token = response.headers.get('csrf-token')
    if (token) csrfTokenStore.set(token)
    if (response.ok || !isCsrfRefusal(await response.clone().text())) return response

    // Tabs may end up with the session of one and the token of another: when opened together, or after a sign-out.
    if (token && (currentSession.userID === 0 || isQuestion(options)))
      return fetch(withCsrfToken(String(address)), options)
    if (session === currentSession.changes) {
      events.next({ name: 'user.sign-out.request', reason: 'refused' })
    }
    const headers = { 'content-type': 'application/json' }
    return new Response('{}', { status: csrfError, statusText: 'csrfError', headers })
  }

/** Carries the live events. Only signed-in users have them, so the socket's code comes with the first subscription. */
const makeEventsLink = (baseUrl: string, events: AppEvents) => {
  let loading: Promise<ApolloLink> | undefined
  return new ApolloLink((operation, forward) => {
    loading ??= loadPatiently(() => import('./makeSocketLink')).then(({ makeSocketLink }) =>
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

  // All attempts of one mutation carry one id, by which the host acts once. A user's retry passes the id of the first.
  const requestId = new SetContextLink((context, operation) =>
    operationOf(operation.query)?.operation === 'mutation'
      ? { requestID: context.requestID ?? crypto.randomUUID(), session: currentSession.changes }
      : {},
  )

  const watchSession = new ApolloLink((operation, forward) => {
    const session = currentSession.changes
    /** A query for somebody else's records answers null. */
    const eventOf = (answer: unknown) =>
      answer === null ? 'user.session.refused' : eventOfRefusal(answer as object)
    return forward(operation).pipe(
      tap(({ data }) => {
        // That call is the answer to the question which the others raise.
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
    delay: { initial: 1000, max: 30_000 },
    attempts: (attempt, operation, error) =>
      attempt < (operation.getContext().attempts ?? 5) &&
      !(ServerError.is(error) && error.statusCode === csrfError) &&
      !isOutdated(operation),
  })

  // Between two attempts lie seconds, in which someone else may have signed in.
  const callOff = new ApolloLink((operation, forward) =>
    isOutdated(operation)
      ? throwError(() => new Error(`${operation.operationName} was called off.`))
      : forward(operation),
  )

  /** Of each attempt, where somebody waits who can press again. */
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
