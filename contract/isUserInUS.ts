import type { User } from './records'

export const isUserInUS = (user: Pick<User, 'address'>) => user.address.countryCode === 'US'
