import { setTimeout as wait } from 'node:timers/promises'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { getCookie } from 'hono/cookie'
import type { Caller, Host, HostContext } from '../Host.ts'
import { editionOf, ownUrlOf } from '../pages/editionOf.ts'
import { newCsrfToken, type Session, sessionCookie } from './Sessions.ts'
import { type Answer, jsonAnswer } from './StoredAnswers.ts'

interface Call {
  /** "POST /server/..." or the GraphQL operation: the name by which /control knows the call. */
  readonly name: string
  /** Acts once for each `requestID`. */
  readonly isChange: boolean
  readonly needsCsrfToken: boolean
  /**
   * Gives a browser without a cookie its session. Only calls that the client sends alone may: of several answers at
   * once the last cookie would win, and the tokens of the others would be worth nothing.
   */
  readonly opensSession: boolean
  /** All that was asked for. Whoever repeats a sign-in must know the password as well. */
  readonly input: string
}

/** What every call of the API has in common: session, CSRF token, repeats and ordered trouble. */
export async function answerCall(
  host: Host,
  context: HostContext,
  call: Call,
  act: (caller: Caller) => Promise<Answer>,
) {
  const cookie = getCookie(context, sessionCookie) ?? ''
  const token = context.req.query('_csrf') ?? ''
  const effect = host.trouble.take(call.name)
  if (effect === 'fail') return responseOf(jsonAnswer({}, 500))
  if (effect === 'csrf') return responseOf(csrfRefusal)
  if (effect?.startsWith('wait:')) await wait(Number(effect.slice('wait:'.length)))
  if (effect === 'hold') await host.trouble.hold(call.name)

  const edition = editionOf(context.req.header('host'))
  const { appId } = edition.metadata
  const known = host.sessions.find(cookie, appId)
  const caller: Caller = {
    host,
    edition,
    url: ownUrlOf(edition, context.req.url),
    session: known ?? host.sessions.open(appId),
    hasToken: known?.csrfTokens.has(token) ?? false,
    orderedRefusal: effect?.startsWith('refuse:') ? effect.slice('refuse:'.length) : undefined,
  }
  const withSession = (answer: Answer): Answer => {
    if (!known && !call.opensSession) return answer
    return { ...answer, headers: [...answer.headers, ...sessionHeaders(caller.session, cookie, token)] }
  }
  const answerOnce = async () => {
    // Also before a repeat, which proves itself as the first attempt did.
    if (call.needsCsrfToken && !caller.session.csrfTokens.has(token)) return withSession(csrfRefusal)
    const requestID = context.req.query('requestID')
    if (!call.isChange || !requestID) return withSession(await act(caller))
    const key = [cookie, call.name, context.req.path, requestID, call.input]
    return host.answers.once(key, async (forget) => {
      const answer = withSession(await act(caller))
      // The answer to a sign-in ends with the session that it has opened.
      host.sessions.whenEnded(caller.session, forget)
      return answer
    })
  }
  const answer = await answerOnce()

  if (effect === 'drop') {
    context.env.outgoing.destroy()
    return RESPONSE_ALREADY_SENT
  }
  return responseOf(answer)
}

const csrfRefusal: Answer = { ...jsonAnswer({ message: 'invalid csrf token' }, 403), isFinal: false }

/** A browser gets its cookie and a token when it lacks the right ones. */
const sessionHeaders = (session: Session, cookie: string, token: string) => {
  const headers: [string, string][] = []
  if (session.cookie !== cookie) headers.push(['set-cookie', cookieHeader(session)])
  if (!session.csrfTokens.has(token)) headers.push(['csrf-token', newCsrfToken(session)])
  return headers
}

/** Without a domain, so that each edition's host name has its own. */
export const cookieHeader = (session: Session) =>
  `${sessionCookie}=${session.cookie}; Path=/; HttpOnly; SameSite=Lax`

const responseOf = ({ body, headers, status }: Answer) =>
  new Response(body, { status, headers: headers.map(([name, value]): [string, string] => [name, value]) })
