import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { LinkedAccountDetails } from './LinkedAccountDetails'
import { LinkedAccountList } from './LinkedAccountList'
import type { LinkedAccountKind } from './linkedAccountKinds'
import { RemoveLinkedAccount } from './RemoveLinkedAccount'

/** The screens that bank accounts and paycards share, made into pages for one of the two. */
export const linkedAccountScreens = {
  list: (kind: LinkedAccountKind) => withPageDefaults()(() => <LinkedAccountList kind={kind} />),
  details: (kind: LinkedAccountKind) => withPageDefaults()(() => <LinkedAccountDetails kind={kind} />),
  remove: (kind: LinkedAccountKind) => withPageDefaults()(() => <RemoveLinkedAccount kind={kind} />),
}
