import { errorKeyOf, type ValidatedError } from '../../../contract/ValidatedError'
import { tabStorage } from './browserStorage'
import { leftForms } from './leftForms'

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
      leftForms.clear()
    }
    currentSession.userID = userID
    // A reload begins with its user: what that user has written is kept.
    if (userID === 0) tabStorage.remove('chat.unsent')
  },
}

/** Whether an answer says that the session is not, or no longer, the user's. A wrong recipient looks the same. */
export const isSessionRefusal = (answer: { readonly error?: ValidatedError | null } | null | undefined) =>
  ['unauthenticated', 'userId'].includes((answer?.error && errorKeyOf(answer.error)) ?? '')
