import { mailTo } from '../outbox/Outbox.ts'
import { isProved } from '../records/findUsers.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'

const purposes = ['high-risk-transaction']

interface CodeArguments {
  readonly key: string
  readonly userID: number
}

const purposeOf = ({ key, userID }: CodeArguments) =>
  purposes.includes(key) ? `${key}:${userID}` : refuse('key')

export const secondFactorMutations: Mutations = {
  /** By e-mail, or by text message to whoever has proved no address. */
  SendUserAuthenticationCode: (given: CodeArguments, caller) => {
    const { edition, host } = caller
    const user = signedInUser(caller, given.userID)
    const { email, phone } = user.profiles.local
    const displayCode = host.records.sentCodes.create(purposeOf(given))
    if (isProved(email)) {
      mailTo(host.outbox, user, 'User_Authentication_Code', { displayCode })
      return { deliveryMethod: 'EMAIL' }
    }
    if (!isProved(phone)) refuse('userUnverified')
    const addressee = { edition, to: phone.value, locales: user.localesPreferred }
    host.outbox.text(addressee, 'Mobile_Verification_Code', { displayCode })
    return { deliveryMethod: 'PHONE' }
  },

  /** A right code makes the session good for large amounts. */
  VerifyUserAuthenticationCode: (given: CodeArguments & { readonly code?: string | null }, caller) => {
    signedInUser(caller, given.userID)
    const problem = caller.host.records.sentCodes.use(purposeOf(given), given.code ?? '')
    if (problem === 'rateLimitExceeded') refuse(problem)
    if (problem === null) caller.session.hasSecondFactor = true
    return { isValid: problem === null, hasExpired: problem === 'tokenExpired' }
  },
}
