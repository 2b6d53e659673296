import type { PushCredentials } from '../../../contract/Shell'

const retryTime = 5000

/** Tells the API host where to send this user's notifications. Retries until the host has accepted it. */
export const uploadPushCredentials = async (
  baseUrl: string,
  pushCredentials: PushCredentials,
  signal: AbortSignal,
) => {
  while (!signal.aborted) {
    const status = await fetch(`${baseUrl}/server/push/set-user-subscription`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ pushCredentials }),
      credentials: 'include',
      signal,
    }).then(
      (answer) => answer.status,
      () => 0,
    )
    if (status === 200) return
    await new Promise((resolve) => setTimeout(resolve, retryTime))
  }
}
