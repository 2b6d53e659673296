import { tabStorage } from '../../../core/services/browserStorage'
import { currentSession } from '../../../core/services/currentSession'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { isWeb } from '../../../core/services/shell'
import type { UnsentMessage, UnsentStorage } from './ChatStore'

interface Kept {
  readonly userID: number
  readonly unsent: readonly (readonly [channel: string, messages: readonly UnsentMessage[]])[]
}

/**
 * A user's unsent messages. The phone app keeps them until they are sent. In a browser they belong to this tab, and
 * `currentSession` deletes them at the sign-out.
 */
export const openUnsentStorage = async (userID: number): Promise<UnsentStorage> => {
  const phoneKey = `chat.unsent.${userID}` as const
  const text = isWeb ? tabStorage.get('chat.unsent') : await persistentStorage.get(phoneKey)
  const kept = JSON.parse(String(text)) as Kept | null
  return {
    kept: new Map(
      kept?.userID === userID
        ? // Each of these messages may have arrived meanwhile.
          kept.unsent.map(([name, messages]) => [
            name,
            messages.map((message) => ({ ...message, isLate: true })),
          ])
        : [],
    ),
    write: (unsent) => {
      // An answer may come after the sign-out. Then nothing must be stored any more.
      if (currentSession.userID !== userID) return
      const left = JSON.stringify({ userID, unsent: [...unsent] } satisfies Kept)
      if (isWeb) tabStorage.set('chat.unsent', left)
      else void persistentStorage.set(phoneKey, left)
    },
  }
}
