/** Switches e-mail alerts about transactions on and off. */

import { refuse } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'

/**
 * Looks up one of the user's alert settings by type and method together, stores it with the new
 * switch position and pushes it to the user's open pages. A pair that isn't in the list is
 * refused, so this call never adds a setting.
 */
export const notificationsCalls: SignedInCalls = {
  'POST /server/user/:userID/prefs/notification': ({ body, host, user }) => {
    const type = body.integer('notificationTypeID')
    const setting =
      user.notificationSettings.find(
        (one) => one.notificationTypeID === type && one.method === body.text('method'),
      ) ?? refuse('notificationTypeID')
    // A copy, which takes the place of the same object in the list below.
    const notificationUpdate = { ...setting, isActive: body.flag('isActive') }
    host.records.changeUser(user.id, {
      notificationSettings: user.notificationSettings.map((one) =>
        one === setting ? notificationUpdate : one,
      ),
    })
    host.live.push(user.id, 'NotificationUpdated', [notificationUpdate])
    return { notificationUpdate }
  },
}
