import { errorKeyOf, type ValidatedError } from '../../../contract/ValidatedError'
import { tabStorage } from './browserStorage'
import { leftPages } from './leftPages'

/**
 * The user of this page's session, or 0. Calls of one user must not be retried for the next user, nor may their errors
 * reach the next user. `changes` counts sign-ins and sign-outs, so that a call can find out whether there has been one
 * since it was sent.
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
    // Not after a reload: that starts with the same user, whose unsent messages must stay.
    if (userID === 0) tabStorage.remove('chat.unsent')
  },
}

/** Some refusals say something about the user, whatever the call was. Each of these events looks into it. */
const eventsOfRefusals: Readonly<Record<string, 'user.session.refused' | 'cache.fetch.user'>> = {
  unauthenticated: 'user.session.refused',
  /** Also the refusal of a wrong recipient. */
  userId: 'user.session.refused',
  /** The account is now under review. */
  ofacCollision: 'cache.fetch.user',
}

export const eventOfRefusal = (answer: { readonly error?: ValidatedError | null } | null | undefined) =>
  eventsOfRefusals[(answer?.error && errorKeyOf(answer.error)) ?? '']
