import type { User } from '../../../contract/records'

type Judged = Pick<User, 'address' | 'profiles' | 'userApproved'>

/** Whether the user can be reached; in Mexico, and where an edition wants it, also approved. */
export const isUserVerified = ({ address, profiles, userApproved }: Judged, requiresApproval = false) => {
  const { email, phone } = profiles.local
  const isReachable = email.verified || phone.verified || email.preverified || phone.preverified
  return isReachable && (userApproved || (address.countryCode !== 'MX' && !requiresApproval))
}
