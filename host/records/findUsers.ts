import type { Records, UserRecord } from './Records.ts'

const digitsOf = (text: string) => text.replace(/\D/g, '')

/** Whether an e-mail address or phone number, as someone typed it, is this user's. */
const isHandleOf = (user: UserRecord, handle: string) => {
  const { email, phone } = user.profiles.local
  if (handle.includes('@')) return email.value.toLowerCase() === handle.trim().toLowerCase()
  const digits = digitsOf(handle)
  return digits !== '' && [digitsOf(phone.value), digitsOf(phone.number)].includes(digits)
}

/** One person can have an account in several editions. */
export const usersWithHandle = (records: Records, handle: string) =>
  [...records.users.values()].filter((user) => isHandleOf(user, handle))

export const userWithHandle = (records: Records, appID: number, handle: string) =>
  usersWithHandle(records, handle).find((user) => user.appID === appID)

export const fullNameOf = ({ name }: UserRecord) => name.filter(Boolean).join(' ')
