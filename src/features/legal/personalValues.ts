import type { User } from '../../../contract/records'

/** What a personal text says of its reader; null for whoever isn't signed in or lacks some of it. */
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
