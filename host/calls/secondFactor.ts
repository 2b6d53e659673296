/** Sends and checks the code that a user must enter before large payments. */

import { tellOwner } from '../outbox/Outbox.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'

/**
 * Both mutations hand the same pair, the purpose and the user id, to `sentCodes`: one to create a
 * code, the other to use it. Success is kept on the session, where the accept of a large transfer
 * looks for it.
 */
const purposes = ['high-risk-transaction']

interface CodeArguments {
  readonly key: string
  readonly userID: number
}

const purposeOf = ({ key }: CodeArguments) => (purposes.includes(key) ? key : refuse('key'))

export const secondFactorMutations: Mutations = {
  SendUserAuthenticationCode: (given: CodeArguments, caller) => {
    const { outbox, records } = caller.host
    const user = signedInUser(caller, given.userID)
    // Comes before `purposeOf`, so a request with an unknown `key` counts towards the limit too.
    records.textLimit.count(user.id)
    const displayCode = records.sentCodes.create(purposeOf(given), user.id)
    const ids = ['User_Authentication_Code', 'Mobile_Verification_Code'] as const
    return { deliveryMethod: tellOwner(outbox, user, ids, { displayCode }) ?? refuse('userUnverified') }
  },

  /** After a correct code, this session can send large amounts. */
  VerifyUserAuthenticationCode: (given: CodeArguments & { readonly code?: string | null }, caller) => {
    const user = signedInUser(caller, given.userID)
    const problem = caller.host.records.sentCodes.use(purposeOf(given), user.id, given.code ?? '')
    // Only this problem is thrown. A wrong or expired code gets a normal answer with `isValid:
    // false`.
    if (problem === 'rateLimitExceeded') refuse(problem)
    if (problem === null) caller.session.hasSecondFactor = true
    return { isValid: problem === null, hasExpired: problem === 'tokenExpired' }
  },
}
