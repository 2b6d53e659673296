import type { User } from '../../../contract/records'

export const isUserInUS = (user: Pick<User, 'address'>) => user.address.countryCode === 'US'
