import { tabStorage } from '../../app/services/browserStorage'
import { currentSession } from '../../app/services/currentSession'
import type { UnsentMessage, UnsentStorage } from './ChatStore'

interface Kept {
  readonly userID: number
  readonly unsent: readonly (readonly [channel: string, messages: readonly UnsentMessage[]])[]
}

/** This tab's unsent messages. They are their writer's alone, and `currentSession` drops them at the sign-out. */
export const unsentStorageOf = (userID: number): UnsentStorage => ({
  read: () => {
    const kept = JSON.parse(tabStorage.get('chat.unsent') ?? 'null') as Kept | null
    if (kept?.userID !== userID) return new Map()
    // Any of them may have arrived before the reload.
    return new Map(
      kept.unsent.map(([name, messages]) => [
        name,
        messages.map((message) => ({ ...message, isLate: true })),
      ]),
    )
  },
  write: (unsent) => {
    // An answer may come after the sign-out.
    if (currentSession.userID !== userID) return
    tabStorage.set('chat.unsent', JSON.stringify({ userID, unsent: [...unsent] } satisfies Kept))
  },
})
