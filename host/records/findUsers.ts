import type { Records, UserRecord } from './Records.ts'

const contactOf = ({ profiles: { local } }: UserRecord, handle: string) =>
  handle.includes('@') ? local.email : local.phone

/** Takes a handle as `handleOf` gives it. One person can have an account in several editions. */
export const usersWithHandle = (records: Records, handle: string) =>
  [...records.users.values()].filter((user) => handle !== '' && contactOf(user, handle).value === handle)

/** Several may have typed the same one; it belongs to whoever has proved it. */
export const userWithHandle = (records: Records, appID: number, handle: string) => {
  const holders = usersWithHandle(records, handle).filter((user) => user.appID === appID)
  return holders.find((user) => hasProved(user, handle)) ?? holders[0]
}

export const isProved = ({ preverified, verified }: { preverified: boolean; verified: boolean }) =>
  preverified || verified

/** Whether the handle is known to be the user's; else somebody may have mistyped their own. */
export const hasProved = (user: UserRecord, handle: string) => isProved(contactOf(user, handle))

export const fullNameOf = ({ name }: UserRecord) => name.filter(Boolean).join(' ')
