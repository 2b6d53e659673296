import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { LinkedAccountDetails } from './LinkedAccountDetails'
import { LinkedAccountList } from './LinkedAccountList'
import type { LinkedAccountKind } from './linkedAccountKinds'
import { RemoveLinkedAccount } from './RemoveLinkedAccount'

/** The screens that both kinds share, as pages of one of them. */
export const linkedAccountScreens = {
  list: (kind: LinkedAccountKind) => withPageDefaults()(() => <LinkedAccountList kind={kind} />),
  details: (kind: LinkedAccountKind) => withPageDefaults()(() => <LinkedAccountDetails kind={kind} />),
  remove: (kind: LinkedAccountKind) => withPageDefaults()(() => <RemoveLinkedAccount kind={kind} />),
}
