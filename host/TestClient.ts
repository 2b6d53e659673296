/*
 * Lets tests talk to a running host over HTTP as one browser would. Every request goes through
 * send, which passes on the stored cookie and token and keeps the new ones. run builds GraphQL
 * calls on top of it, and signIn needs visit first to get a token.
 */
import { documentIdOf, readDocuments } from '../contract/readDocuments.ts'
import { demoPassword } from './seed/addUser.ts'

const documents = readDocuments()

/** A minimal browser for tests. It stores the cookie and the CSRF token as the client does. */
export class TestClient {
  readonly #url: string
  cookie = ''
  csrfToken = ''
  userID = 0
  accountID = 0

  constructor(port: number) {
    this.#url = `http://localhost:${port}`
  }

  url(path: string) {
    return `${this.#url}${path}`
  }

  async send(
    method: string,
    path: string,
    { query = {}, body, headers }: { query?: object; body?: object; headers?: object } = {},
  ) {
    // Values in query come last, so a test can replace the CSRF token itself.
    const parameters = new URLSearchParams({ _csrf: this.csrfToken, ...query })
    const answer = await fetch(`${this.#url}${path}?${parameters}`, {
      method,
      headers: { cookie: this.cookie, 'content-type': 'application/json', ...headers },
      ...(body && { body: JSON.stringify(body) }),
    })
    // Keeps only the name and value: "sid=abc; Path=/" becomes "sid=abc". Without a new cookie the
    // old one stays.
    this.cookie = answer.headers.get('set-cookie')?.split(';')[0] ?? this.cookie
    this.csrfToken = answer.headers.get('csrf-token') ?? this.csrfToken
    const text = await answer.text()
    return {
      status: answer.status,
      headers: answer.headers,
      text,
      body: text.startsWith('{') ? JSON.parse(text) : null,
    }
  }

  /** Runs a persisted document, and returns the value of its only field. */
  async run(operationName: string, variables: object = {}, query: object = {}) {
    const document = documents.get(operationName)
    // Sends only the hash of the document, so the host must know its text.
    const persistedQuery = { version: 1, sha256Hash: document && documentIdOf(document) }
    const body = { operationName, variables, extensions: { persistedQuery } }
    const answer = await this.send('POST', '/graphql', { query, body })
    // Only top-level GraphQL errors throw. A refusal inside the field is returned to the test.
    if (answer.body?.errors) throw new Error(answer.text)
    return Object.values(answer.body?.data ?? {})[0] as never
  }

  /** Gets a cookie and the first token, as a browser does when it opens the client. */
  async visit() {
    await this.run('VisitorQuery')
    return this
  }

  async signIn(email: string, query: object = {}) {
    await this.visit()
    const variables = { appId: 1, handle: email, password: demoPassword, type: 'EMAIL' }
    const { error, user } = (await this.run('SignIn', variables, query)) as {
      error: unknown
      user: { id: number; activeAccount: { id: number } }
    }
    // The error text contains the key, so tests can match on it.
    if (error) throw new Error(JSON.stringify(error))
    this.userID = user.id
    this.accountID = user.activeAccount.id
    return this
  }
}
