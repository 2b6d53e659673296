import type { User } from '../../contract/records'

type Judged = Pick<User, 'address' | 'profiles' | 'userApproved'>

/** Whether an e-mail address or a phone number is known to be the user's own. */
export const isUserReachable = ({ profiles }: Pick<User, 'profiles'>) => {
  const { email, phone } = profiles.local
  return email.verified || phone.verified || email.preverified || phone.preverified
}

/** Whether the user may move money; in Mexico, and where an edition wants it, that takes an approval. */
export const isUserVerified = (user: Judged, requiresApproval = false) =>
  isUserReachable(user) && (user.userApproved || (user.address.countryCode !== 'MX' && !requiresApproval))
