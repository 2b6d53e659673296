import type { PageDefinition } from '../../../ui/pages/PageDefinition'

/** The pages on which a locked user can unlock the client. */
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
