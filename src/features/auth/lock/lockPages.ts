import type { PageDefinition } from '../../../ui/pages/PageDefinition'

/** Where a locked user proves who is there. */
export const lockPages: readonly PageDefinition[] = [
  {
    route: '/user/pin/lock',
    title: 'global.Pin_Lock_Title',
    AppBar: null,
    importMain: () => import('./PinLockMain'),
  },
  {
    route: '/user/session/reactivate',
    title: 'global.Reactivate_Session',
    AppBar: null,
    importMain: () => import('./ReactivateSessionMain'),
  },
]
