import type { User } from '../../../contract/records'

/** The user's details for a personal text. Null if the user isn't signed in, or if one of the details is missing. */
export function personalValues({ accounts, created, id, name }: User, locale: string) {
  const day = new Date(/^\d+$/.test(created) ? Number(created) : created)
  const account = accounts[0]
  if (id === 0 || !account || Number.isNaN(day.getTime())) return null
  return {
    userCreateDate: day.toLocaleDateString(locale),
    userNameFull: name.join(' '),
    userPrimaryAccountNumber: account.accountNum,
  }
}
