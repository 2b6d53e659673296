/*
 * Checks, sets and switches the PIN of a signed-in user. The hash is stored apart from the user
 * record, which holds only whether a PIN exists and whether its lock is on, so `CreatePin` has to
 * write both. Wrong tries are counted on the session, not on the user.
 */
import { longestPin, pinTries, shortestPin } from '../../contract/inputLimits.ts'
import type { Caller } from '../Host.ts'
import { shownUser } from '../records/clientRecords.ts'
import { hashOf, isSecretOf } from '../records/secrets.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'
import { checkPassword } from './signIn.ts'

interface PinArguments {
  readonly pin: string
  readonly userId: number
}

interface NewPin extends PinArguments {
  readonly confirmPin: string
  readonly password: string
}

/** Stores whether there is a PIN and whether the lock is on, and updates the user's other devices. */
const changePin = (caller: Caller, userID: number, pin: { created: boolean; status: boolean }) => {
  const { live, records } = caller.host
  const user = records.changeUser(userID, { pin })
  live.push(userID, 'UserPinToggled', { id: userID, userID, auth: { pin } })
  return { user: shownUser(records, user) }
}

export const pinMutations: Mutations = {
  /** Too many wrong PINs in a row end the session. */
  AssertPin: ({ pin, userId }: PinArguments, caller) => {
    const { records, sessions } = caller.host
    const { session } = caller
    const hash = records.pinHashes.get(signedInUser(caller, userId).id)
    // Without a stored hash there is nothing to match, so the call counts as a wrong try.
    if (hash && isSecretOf(hash, pin)) {
      session.wrongPins = 0
      return {}
    }
    session.wrongPins += 1
    // The count has already gone up, so the try that reaches `pinTries` ends the session itself.
    // The caller gets a newly opened session for the same app, and the call is still refused.
    if (session.wrongPins >= pinTries) {
      sessions.end(session)
      caller.session = sessions.open(session.appID)
    }
    return refuse('incorrectPIN')
  },

  /** Creates or replaces the PIN. The first PIN also switches the lock on. */
  CreatePin: ({ confirmPin, password, pin, userId }: NewPin, caller) => {
    const user = signedInUser(caller, userId)
    // The pattern only rules out characters other than digits and lets an empty text pass; the
    // lengths are checked separately, and both limits are allowed values.
    if (!/^\d*$/.test(pin) || pin.length < shortestPin || pin.length > longestPin) refuse('pin')
    if (confirmPin !== pin) refuse('confirmPin')
    checkPassword(caller.host.records, user.id, password)
    caller.host.records.pinHashes.set(user.id, hashOf(pin))
    // With no PIN yet, the status becomes true. With a PIN whose lock is off, it stays false, so
    // replacing a PIN doesn't switch the lock on.
    return changePin(caller, user.id, { created: true, status: !user.pin.created || user.pin.status })
  },

  ManagePin: ({ pinState, userId }: { pinState: boolean; userId: number }, caller) => {
    const user = signedInUser(caller, userId)
    if (!user.pin.created) refuse('pinState')
    return changePin(caller, user.id, { created: true, status: pinState })
  },
}
