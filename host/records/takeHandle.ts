import { usersWithHandle } from './findUsers.ts'
import { profilesOf } from './newUser.ts'
import type { Records } from './Records.ts'

/** Whoever proves an e-mail address or phone number gets it from the accounts that have not. */
export const takeHandle = (
  records: Records,
  { appID, handle, key, userID }: { appID: number; handle: string; key: 'email' | 'phone'; userID?: number },
) => {
  for (const { id, ...holder } of usersWithHandle(records, handle)) {
    if (holder.appID !== appID || id === userID) continue
    const { local } = holder.profiles
    const profiles = { ...holder.profiles, local: { ...local, [key]: profilesOf({}).local[key] } }
    records.changeUser(id, { profiles })
  }
}
