import { randomBytes } from 'node:crypto'
import { idleTime } from '../../contract/idleTime.ts'

export const sessionCookie = 'session'

/**
 * Sessions of phone apps last longer, because the app locks itself when it is idle. The PIN or biometric sign-in then
 * opens the same session again.
 */
const idleTimeOnPhone = 30 * 86_400_000

const newSecret = () => randomBytes(24).toString('base64url')

interface Visitor {
  readonly cookie: string
  readonly appID: number
  readonly userID: number
  readonly isPhone: boolean
  /** The user whose session with this cookie has ended, or 0. */
  readonly formerUserID?: number
  /** All of these tokens are valid as long as the session exists. */
  readonly csrfTokens: Set<string>
}

/** A browser's session in one edition. If `userID` is 0, nobody is signed in. */
export interface Session extends Visitor {
  /** Called when the session ends, for example to close its socket. */
  readonly endings: Set<() => void>
  /** Whether the user has entered a code that we have sent. Large amounts need this. */
  hasSecondFactor: boolean
  /** How many wrong PINs were entered in a row. The host ends the session before anybody can guess the PIN. */
  wrongPins: number
  /** The account that the user has chosen to see, or 0. */
  accountID: number
  /** The time of the last call. A running client calls every five minutes, and signs idle users out itself. */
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

  /** Without `userID`, nobody is signed in. */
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

  /** Replaces the cookie. The CSRF tokens stay valid, because the browser's other tabs still have them. */
  signIn(visit: Session, userID: number, isPhone = false) {
    // The user has already signed in, in another tab. That session goes on.
    if (visit.userID === userID) {
      visit.wrongPins = 0
      return visit
    }
    this.end(visit)
    return this.open(visit.appID, userID, isPhone, visit.csrfTokens)
  }

  /**
   * Signs the user out. From now on the old cookie belongs to a visitor. So calls that are still running with it get no
   * new cookie, which would replace the one that the browser has received in the meantime.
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

  /** Ends all sessions of a user except one. */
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
