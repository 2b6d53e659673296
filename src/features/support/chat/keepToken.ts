import { currentSession } from '../../../core/services/currentSession'
import { remoteLog } from '../../../core/services/remoteLog'

interface Token {
  readonly text: string
  /** Milliseconds since 1970. */
  readonly expires: number
}

interface Options {
  /** Rejects or resolves to null if there is no token at the moment. */
  readonly fetchToken: () => Promise<Token | null>
  readonly onToken: (text: string) => void
}

const checkEvery = 2500
const renewWithin = 5 * 60_000
const firstPause = 5000
const longestPause = 5 * 60_000

/** The user of the last token. 0 after a sign-out. */
let lastUserID: number | undefined

const logUser = (userID: number) => {
  if (userID === lastUserID) return
  remoteLog.queue('info', {
    type: 'chatProvider.clearAccessToken',
    ...(userID ? { reason: 'changedUser', nextUserID: userID } : { reason: 'signedOut' }),
    previousUserID: lastUserID,
  })
  lastUserID = userID
}

/** Null while no other token is needed. */
const reasonToAsk = (expires: number) => {
  const left = expires - Date.now()
  if (left >= renewWithin) return null
  if (expires === 0) return 'accessTokenIsRequired'
  if (left <= 0) return 'accessTokenAlreadyExpired'
  return left < 5000 ? 'accessTokenWillExpireImmediately' : 'accessTokenWillExpireSoon'
}

/** Gets a token and renews it in its last five minutes, until it is stopped. */
export const keepToken = ({ fetchToken, onToken }: Options) => {
  const { userID } = currentSession
  let expires = 0
  let isAsking = false
  let isOver = false
  let pause = firstPause
  let pauseEnds = 0

  const ask = async () => {
    isAsking = true
    const token = await fetchToken().catch(() => null)
    isAsking = false
    // The next user must not get this token.
    if (isOver || !token) return
    expires = token.expires
    remoteLog.queue('info', { type: 'chatProvider.setAccessToken', expirationDate: expires, userID })
    onToken(token.text)
  }

  const check = () => {
    if (isAsking || Date.now() < pauseEnds) return
    const reason = reasonToAsk(expires)
    if (!reason) return
    // The last token was valid until its end, so the pauses start short again.
    if (expires > 0) pause = firstPause
    remoteLog.queue('info', { type: 'chatProvider.updateAccessToken', reason, userID })
    void ask()
  }

  logUser(userID)
  void ask()
  const timer = setInterval(check, checkEvery)
  return {
    /** Call this if a token is refused. Another one is fetched after a pause, which gets longer each time. */
    refuse: () => {
      // The same refusal may be reported more than once.
      if (Date.now() < pauseEnds) return
      expires = 0
      pauseEnds = Date.now() + pause
      pause = Math.min(2 * pause, longestPause)
    },
    stop: () => {
      isOver = true
      clearInterval(timer)
      logUser(currentSession.userID)
    },
  }
}
