import { randomBytes } from 'node:crypto'
import { idleTime } from '../../contract/idleTime.ts'

export const sessionCookie = 'session'

/** A phone app locks itself when its user is away; its PIN or finger opens the same session again. */
const idleTimeOnPhone = 30 * 86_400_000

const newSecret = () => randomBytes(24).toString('base64url')

interface Visitor {
  readonly cookie: string
  readonly appID: number
  readonly userID: number
  readonly isPhone: boolean
  /** Whose session ended under this cookie; 0 for nobody's. */
  readonly formerUserID?: number
  /** Every token stays valid as long as the session lives. */
  readonly csrfTokens: Set<string>
}

/** One browser's visit to one edition; nobody is signed in while `userID` is 0. */
export interface Session extends Visitor {
  /** Each ends something that lives only as long as the session, such as its socket. */
  readonly endings: Set<() => void>
  /** A code sent to the user was typed in: large amounts may go out. */
  hasSecondFactor: boolean
  /** In a row; the host ends the session before a PIN can be guessed. */
  wrongPins: number
  /** The account that the user has chosen to see; 0 until then. */
  accountID: number
  /** The moment of the last call. A running client calls every five minutes, and ends by itself what nobody uses. */
  lastCall: number
}

export class Sessions {
  readonly #sessions = new Map<string, Session>()

  find(cookie: string | undefined, appID: number) {
    this.#endIdle()
    const session = this.#sessions.get(cookie ?? '')
    if (session?.appID !== appID) return undefined
    session.lastCall = Date.now()
    return session
  }

  /** Without a user it is the visit of someone who is not signed in. */
  open(appID: number, userID = 0, isPhone = false, csrfTokens = new Set<string>()): Session {
    return this.#keep({ cookie: newSecret(), appID, userID, isPhone, csrfTokens })
  }

  #keep({ appID, cookie, csrfTokens, formerUserID = 0, isPhone, userID }: Visitor): Session {
    const session = {
      appID,
      cookie,
      csrfTokens,
      formerUserID,
      isPhone,
      userID,
      endings: new Set<() => void>(),
      hasSecondFactor: false,
      wrongPins: 0,
      accountID: 0,
      lastCall: Date.now(),
    }
    this.#sessions.set(cookie, session)
    return session
  }

  /** The cookie changes; the tokens stay, because the browser's other tabs still hold them. */
  signIn(visit: Session, userID: number, isPhone = false) {
    // In another tab; the first one goes on.
    if (visit.userID === userID) {
      visit.wrongPins = 0
      return visit
    }
    this.end(visit)
    return this.open(visit.appID, userID, isPhone, visit.csrfTokens)
  }

  /**
   * The old cookie is a visitor's from now on. Calls that were under way with it need no new one, which would take the
   * place of the cookie that the browser has got meanwhile.
   */
  end(session: Session) {
    const visit = this.#keep({ ...session, userID: 0, formerUserID: session.userID, isPhone: false })
    for (const end of session.endings) end()
    return visit
  }

  whenEnded(session: Session, act: () => void) {
    if (this.#sessions.get(session.cookie) === session) session.endings.add(act)
    else act()
  }

  /** Signs a user out everywhere but in one session. */
  endOthers(userID: number, kept: Session) {
    for (const session of [...this.#sessions.values()]) {
      if (session.userID === userID && session !== kept) this.end(session)
    }
  }

  endAll() {
    this.#drop([...this.#sessions.values()])
  }

  #endIdle() {
    const now = Date.now()
    this.#drop(
      [...this.#sessions.values()].filter(
        ({ isPhone, lastCall }) => now - lastCall > (isPhone ? idleTimeOnPhone : idleTime),
      ),
    )
  }

  #drop(sessions: readonly Session[]) {
    for (const { cookie } of sessions) this.#sessions.delete(cookie)
    for (const { endings } of sessions) for (const end of endings) end()
  }
}

export const newCsrfToken = (session: Session) => {
  const token = newSecret()
  session.csrfTokens.add(token)
  return token
}
