import { errorKeyOf, type ValidatedError } from '../../../contract/ValidatedError'
import { tabStorage } from './browserStorage'
import { leftPages } from './leftPages'

/**
 * Whose session this page is in; 0 for nobody's. What was asked for one user must not be repeated in the name of the
 * next, nor may its refusal reach them: `changes` tells whether someone has signed in or out since.
 */
export const currentSession = {
  userID: 0,
  changes: 0,
  become: (userID: number) => {
    if (userID !== currentSession.userID) {
      currentSession.changes += 1
      leftPages.clear()
    }
    currentSession.userID = userID
    // A reload begins with its user: what that user has written is kept.
    if (userID === 0) tabStorage.remove('chat.unsent')
  },
}

/** What some refusals tell of the user, whatever was asked: the event that looks into it. */
const eventsOfRefusals: Readonly<Record<string, 'user.session.refused' | 'cache.fetch.user'>> = {
  unauthenticated: 'user.session.refused',
  /** A wrong recipient looks the same. */
  userId: 'user.session.refused',
  /** The account has come under review. */
  ofacCollision: 'cache.fetch.user',
}

export const eventOfRefusal = (answer: { readonly error?: ValidatedError | null } | null | undefined) =>
  eventsOfRefusals[(answer?.error && errorKeyOf(answer.error)) ?? '']
