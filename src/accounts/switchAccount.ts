import type { AppEvents } from '../app/services/AppEvent'

/** Makes another account the active one; says whether that worked. */
export const switchAccount = (events: AppEvents, accountID: number) =>
  new Promise<boolean>((resolve) =>
    events.next({ name: 'cache.fetch.account', data: accountID, onUpdate: (error) => resolve(!error) }),
  )
