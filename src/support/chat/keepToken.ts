import { remoteLog } from '../../app/services/remoteLog'

interface Token {
  readonly text: string
  /** Milliseconds since 1970. */
  readonly expires: number
}

interface Options {
  /** Rejects, or gives nothing, when there is none to be had now. */
  readonly fetchToken: () => Promise<Token | null>
  readonly onToken: (text: string) => void
}

const checkEvery = 2500
const renewWithin = 5 * 60_000

/** Gets a token and renews it in its last five minutes, until the returned function is called. */
export const keepToken = ({ fetchToken, onToken }: Options) => {
  let expires = 0
  let isAsking = false
  let isOver = false

  const check = async () => {
    if (isAsking || expires - Date.now() >= renewWithin) return
    isAsking = true
    const token = await fetchToken().catch(() => null)
    isAsking = false
    // The next user must not get it.
    if (isOver || !token) return
    expires = token.expires
    remoteLog.queue('info', { type: 'chatProvider.setAccessToken', expirationDate: expires })
    onToken(token.text)
  }

  void check()
  const timer = setInterval(check, checkEvery)
  return () => {
    isOver = true
    clearInterval(timer)
  }
}
