import { setTimeout as wait } from 'node:timers/promises'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { getCookie } from 'hono/cookie'
import type { Caller, Host, HostContext } from '../Host.ts'
import { editionOf, ownUrlOf } from '../pages/editionOf.ts'
import { newCsrfToken, type Session, sessionCookie } from './Sessions.ts'
import { type Answer, jsonAnswer } from './StoredAnswers.ts'

interface Call {
  /** The call's name in /control: "POST /server/..." or the name of the GraphQL operation. */
  readonly name: string
  /** Whether the call changes something. Such a call acts only once for each `requestID`. */
  readonly isChange: boolean
  readonly needsCsrfToken: boolean
  /**
   * Whether a browser without a cookie gets a session from this call. Only for calls that the client sends alone: if
   * several answers set a cookie at once, only the last cookie stays, and the tokens of the other answers are useless.
   */
  readonly opensSession: boolean
  /**
   * Everything that the request contains. A repeated call must have the same input, so nobody can repeat a sign-in
   * without the password.
   */
  readonly input: string
}

/**
 * Does what all calls of the API have in common: session, CSRF token, repeated calls, and effects that /control has
 * ordered.
 */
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
    // This applies to repeated calls too: they must have a valid token like the first attempt.
    if (call.needsCsrfToken && !caller.session.csrfTokens.has(token)) return withSession(csrfRefusal)
    const requestID = context.req.query('requestID')
    if (!call.isChange || !requestID) return withSession(await act(caller))
    const key = [cookie, call.name, context.req.path, requestID, call.input]
    return host.answers.once(key, async (forget) => {
      const answer = withSession(await act(caller))
      // The stored answer is deleted when the session ends. For a sign-in, this is the session that it has opened.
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

/** Sends a browser its cookie and a token if it doesn't have the right ones. */
const sessionHeaders = (session: Session, cookie: string, token: string) => {
  const headers: [string, string][] = []
  if (session.cookie !== cookie) headers.push(['set-cookie', cookieHeader(session)])
  if (!session.csrfTokens.has(token)) headers.push(['csrf-token', newCsrfToken(session)])
  return headers
}

/** The cookie has no domain, so that each edition's host name has its own cookie. */
export const cookieHeader = (session: Session) =>
  `${sessionCookie}=${session.cookie}; Path=/; HttpOnly; SameSite=Lax`

const responseOf = ({ body, headers, status }: Answer) =>
  new Response(body, { status, headers: headers.map(([name, value]): [string, string] => [name, value]) })
