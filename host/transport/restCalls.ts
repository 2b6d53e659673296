import { serverError } from '../../contract/ValidatedError.ts'
import type { Caller, Host, HostApp, HostContext } from '../Host.ts'
import type { UserRecord } from '../records/Records.ts'
import { answerCall } from './answerCall.ts'
import { Fields } from './Fields.ts'
import { logFailure } from './logFailure.ts'
import { Refusal, refuse } from './Refusal.ts'
import { type Answer, jsonAnswer, pdfAnswer } from './StoredAnswers.ts'
import { isJson } from './sender.ts'

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

export interface OpenCall extends Caller {
  readonly body: Fields
  readonly query: Fields
  readonly path: Fields
  /** The languages that the browser prefers, such as "es-MX,es;q=0.9". For users who have not chosen a language. */
  readonly acceptLanguage?: string | undefined
}

export interface SignedInCall extends OpenCall {
  /** The session's user. A request with another `userId` is refused before the call begins. */
  readonly user: UserRecord
}

type CallTable<Call> = Readonly<Record<`${Method} /${string}`, (call: Call) => unknown>>

/**
 * Calls by "METHOD /path". They return the JSON of the answer or the bytes of a PDF document. `refuse` ends a call with
 * an error.
 */
export type SignedInCalls = CallTable<SignedInCall>
/** Calls that need no session and no CSRF token. */
export type OpenCalls = CallTable<OpenCall>

export function addRestCalls(
  app: HostApp,
  host: Host,
  calls: { readonly open: OpenCalls; readonly signedIn: SignedInCalls },
) {
  const add = (name: string, isOpen: boolean, act: (call: OpenCall) => unknown) => {
    const [method = '', path = ''] = name.split(' ')
    const isChange = method !== 'GET'
    const kind = { name, isChange, needsCsrfToken: isChange && !isOpen, opensSession: path === '/cookies' }
    app.on(method, path, async (context) =>
      answerCall(host, context, { ...kind, input: await textOf(context) }, async (caller) => {
        const request = {
          body: new Fields(await bodyOf(context)),
          query: new Fields(context.req.query()),
          path: new Fields(context.req.param()),
          acceptLanguage: context.req.header('accept-language'),
        }
        return restAnswer(name, () => {
          if (caller.orderedRefusal) refuse(caller.orderedRefusal)
          // Extends `caller` instead of copying it, because a call may replace its session.
          return act(Object.assign(caller, request))
        })
      }),
    )
  }
  for (const [name, act] of Object.entries(calls.open)) add(name, true, act)
  for (const [name, act] of Object.entries(calls.signedIn)) {
    add(name, false, (call) => actForSession(name, act, call))
  }
}

/** Makes a call for the session's user. Refuses it if it moves money and the account must not do that. */
export const actForSession = (name: string, act: (call: SignedInCall) => unknown, call: OpenCall) => {
  const user = sessionUser(call)
  // Users can always cancel or reject what was begun.
  const movesMoney = /^(POST|PUT) \/server\/(wallet|bts|obrin-wu2|billpay)\/(?!.*\/(cancel|reject)$)/.test(
    name,
  )
  if (movesMoney && user.ofacLocked) refuse('ofacCollision')
  if (movesMoney && !user.userApproved) refuse('userNotApproved')
  return act(Object.assign(call, { user }))
}

const userFields = ['userId', 'userID', 'sessionUserId']

const sessionUser = (call: OpenCall) => {
  const user = call.host.records.users.get(call.session.userID) ?? refuse('unauthenticated', 401)
  for (const fields of [call.body, call.query, call.path]) {
    for (const name of userFields) {
      if (fields.has(name) && fields.integer(name) !== user.id) refuse('userId')
    }
  }
  return user
}

/** Empty for a form, because each attempt sends the form with another boundary. */
const textOf = async ({ req }: HostContext) => (isJson(req.header('content-type')) ? req.text() : '')

/** If a form contains the same name more than once, its value is a list. */
const bodyOf = async (context: HostContext): Promise<unknown> => {
  const type = context.req.header('content-type') ?? ''
  if (isJson(type)) return context.req.json().catch(() => ({}))
  return type.includes('form') ? context.req.parseBody({ all: true }) : {}
}

/** The screens for these calls read a refusal only from a successful answer. */
const refusedWithSuccess: readonly string[] = ['GET /server/user/find', 'POST /server/accounts/update']

const restAnswer = async (name: string, act: () => unknown): Promise<Answer> => {
  try {
    const result = (await act()) ?? {}
    return result instanceof Uint8Array ? pdfAnswer(new Uint8Array(result)) : jsonAnswer(result)
  } catch (error) {
    if (error instanceof Refusal) {
      return jsonAnswer(
        error.body,
        error.status === 400 && refusedWithSuccess.includes(name) ? 200 : error.status,
      )
    }
    logFailure(name, error)
    // Not 500, because the client would repeat the call.
    return jsonAnswer({ error: serverError }, 400)
  }
}
