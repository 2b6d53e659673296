import { isRefusal } from '../../../contract/ValidatedError'
import type { AppEvents } from './AppEvent'
import { callsInFlight } from './callsInFlight'
import { csrfTokenStore, isCsrfRefusal, withCsrfToken } from './csrfTokenStore'
import { currentSession, eventOfRefusal } from './currentSession'

interface ApiResponse {
  readonly status: number
  readonly headers: Headers
  /** The host refused the CSRF token, as it does once the session has ended. This refusal has no `error`. */
  readonly isTokenRefused: boolean
  /** The parsed JSON object or list, or the file for the response type "blob". Null if the answer has neither. */
  // biome-ignore lint/suspicious/noExplicitAny: each server call names the shape that its endpoint answers with.
  readonly body: any
}

type Callback = (error: Error | null, response: ApiResponse | null) => void
/** Such as "/server/wallet/deposit". */
type HostPath = `/${string}`
type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

const maximalAttempts = 5

let events: AppEvents | undefined
/** The API host: scheme and host, without a trailing slash. */
let baseUrl = ''

/**
 * One call to the API host. If there is no answer or one with status 500, the call is repeated after 1, 2, 4 and 8
 * seconds. All attempts of a call that changes something have the same request id, so that the host acts only once.
 */
class ApiRequest {
  readonly #method: Method
  readonly #url: string
  readonly #session = currentSession.changes
  readonly #headers = new Headers()
  readonly #query = new URLSearchParams()
  #body: BodyInit | undefined
  #timeout = 0
  #isBlob = false

  constructor(method: Method, path: HostPath) {
    this.#method = method
    this.#url = withCsrfToken(baseUrl + path)
    if (method !== 'GET') this.requestID(crypto.randomUUID())
  }

  /** If the user repeats an unanswered call, pass the id of the first call, so that money moves only once. */
  requestID(id: string) {
    this.#query.set('requestID', id)
    return this
  }

  query(parameters: Readonly<Record<string, string | number | boolean>>) {
    for (const [name, value] of Object.entries(parameters)) this.#query.set(name, String(value))
    return this
  }

  send(body: object) {
    this.#headers.set('content-type', 'application/json')
    this.#body = JSON.stringify(body)
    return this
  }

  /** Adds a text field to a form with files. */
  field(name: string, value: string) {
    this.#form().append(name, value)
    return this
  }

  attach(name: string, file: Blob, fileName: string) {
    this.#form().append(name, file, fileName)
    return this
  }

  responseType(_type: 'blob') {
    this.#isBlob = true
    return this
  }

  /** For each attempt. */
  timeout(milliseconds: number) {
    this.#timeout = milliseconds
    return this
  }

  /** Sends the call. The callback is called once, after the last attempt. */
  end(callback: Callback) {
    const endCall = callsInFlight.begin()
    void this.#attempt(1, (error, response) => {
      endCall()
      callback(error, response)
    })
  }

  #form() {
    if (!(this.#body instanceof FormData)) this.#body = new FormData()
    return this.#body
  }

  async #attempt(attempt: number, callback: Callback) {
    const isOver = () => this.#session !== currentSession.changes
    const { error, response } = isOver() ? signedOut : await this.#fetch()
    if ((!response || response.status === 500) && attempt < maximalAttempts && !isOver()) {
      setTimeout(() => void this.#attempt(attempt + 1, callback), 1000 * 2 ** (attempt - 1))
      return
    }
    const isSignedIn = currentSession.userID !== 0
    if (response?.isTokenRefused && isSignedIn && !isOver()) {
      events?.next({ name: 'user.sign-out.request', reason: 'refused' })
    }
    const name = eventOfRefusal(response?.body)
    if (name && !isOver()) events?.next({ name })
    const token = response?.headers.get('csrf-token')
    if (token) csrfTokenStore.set(token)
    callback(error, response)
  }

  async #fetch(): Promise<{ error: Error | null; response: ApiResponse | null }> {
    try {
      const query = this.#query.toString()
      const answer = await fetch(query ? `${this.#url}&${query}` : this.#url, {
        method: this.#method,
        headers: this.#headers,
        credentials: 'include',
        ...(this.#body !== undefined && { body: this.#body }),
        ...(this.#timeout > 0 && { signal: AbortSignal.timeout(this.#timeout) }),
      })
      const { status, headers, ok } = answer
      const blob = this.#isBlob && ok ? await answer.blob() : null
      const text = blob ? '' : await answer.text()
      const isTokenRefused = !ok && isCsrfRefusal(text)
      const response = { status, headers, isTokenRefused, body: blob ?? bodyOf(text) }
      return { error: ok ? null : new Error(`${this.#method} answered ${status}`), response }
    } catch (error) {
      return { error: error as Error, response: null }
    }
  }
}

const signedOut = { error: new Error('The user has signed out.'), response: null }

/** Returns null for a gateway's answer, so that an `error` is always a `ValidatedError`. */
const bodyOf = (text: string): unknown => {
  try {
    const body = JSON.parse(text)
    const isFromHost = typeof body === 'object' && (!body?.error || isRefusal(body.error))
    return isFromHost ? body : null
  } catch {
    return null
  }
}

const starter = (method: Method) => (path: HostPath) => new ApiRequest(method, path)

/** Every REST call to the API host goes through here. */
export const request = {
  init: (options: { events: AppEvents; baseUrl: string }) => {
    events = options.events
    baseUrl = options.baseUrl
  },
  get: starter('GET'),
  post: starter('POST'),
  put: starter('PUT'),
  delete: starter('DELETE'),
}

export type { ApiRequest }
