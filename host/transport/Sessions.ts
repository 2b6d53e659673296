import { randomBytes } from 'node:crypto'

export const sessionCookie = 'session'

const newSecret = () => randomBytes(24).toString('base64url')

/** One browser's visit to one edition; nobody is signed in while `userID` is 0. */
export interface Session {
  readonly cookie: string
  readonly appID: number
  readonly userID: number
  /** Every token stays valid as long as the session lives. */
  readonly csrfTokens: Set<string>
  /** Each ends something that lives only as long as the session, such as its socket. */
  readonly endings: Set<() => void>
  /** A code sent to the user was typed in: large amounts may go out. */
  hasSecondFactor: boolean
  /** In a row; the host ends the session before a PIN can be guessed. */
  wrongPins: number
}

export class Sessions {
  readonly #sessions = new Map<string, Session>()

  find(cookie: string | undefined, appID: number) {
    const session = this.#sessions.get(cookie ?? '')
    return session?.appID === appID ? session : undefined
  }

  /** Without a user it is the visit of someone who is not signed in. */
  open(appID: number, userID = 0, csrfTokens = new Set<string>()): Session {
    return this.#keep({ cookie: newSecret(), appID, userID, csrfTokens })
  }

  #keep(known: Pick<Session, 'appID' | 'cookie' | 'csrfTokens' | 'userID'>): Session {
    const session = { ...known, endings: new Set<() => void>(), hasSecondFactor: false, wrongPins: 0 }
    this.#sessions.set(session.cookie, session)
    return session
  }

  /** The cookie changes; the tokens stay, because the browser's other tabs still hold them. */
  signIn(visit: Session, userID: number) {
    // In another tab; the first one goes on.
    if (visit.userID === userID) return visit
    this.end(visit)
    return this.open(visit.appID, userID, visit.csrfTokens)
  }

  /**
   * The old cookie is a visitor's from now on. Calls that were under way with it need no new one, which would take the
   * place of the cookie that the browser has got meanwhile.
   */
  end(session: Session) {
    this.#keep({ ...session, userID: 0 })
    for (const end of session.endings) end()
  }

  endAll() {
    const sessions = [...this.#sessions.values()]
    this.#sessions.clear()
    for (const { endings } of sessions) for (const end of endings) end()
  }
}

export const newCsrfToken = (session: Session) => {
  const token = newSecret()
  session.csrfTokens.add(token)
  return token
}
