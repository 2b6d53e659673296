import { awaitsApproval } from '../../contract/awaitsApproval'
import type { User } from '../../contract/records'

/** Whether an e-mail address or a phone number is known to be the user's own. */
export const isUserReachable = ({ profiles }: Pick<User, 'profiles'>) => {
  const { email, phone } = profiles.local
  return email.verified || phone.verified || email.preverified || phone.preverified
}

/** Whether the user may move money; in Mexico and some editions that takes an approval. */
export const isUserVerified = (
  user: Pick<User, 'address' | 'profiles' | 'userApproved'>,
  edition: Parameters<typeof awaitsApproval>[1],
) => isUserReachable(user) && !awaitsApproval(user, edition)
