import { needsApproval } from '../../../contract/needsApproval'
import type { User } from '../../../contract/records'

type Edition = Parameters<typeof needsApproval>[1]

/** Whether an e-mail address or a phone number is known to be the user's own. */
export const isUserReachable = ({ profiles }: Pick<User, 'profiles'>) => {
  const { email, phone } = profiles.local
  return email.verified || phone.verified || email.preverified || phone.preverified
}

export const awaitsApproval = (
  { address, userApproved }: Pick<User, 'address' | 'userApproved'>,
  edition: Edition,
) => !userApproved && needsApproval(address.countryCode, edition)

/** Whether the user may move money. */
export const isUserVerified = (user: Pick<User, 'address' | 'profiles' | 'userApproved'>, edition: Edition) =>
  isUserReachable(user) && !awaitsApproval(user, edition)
