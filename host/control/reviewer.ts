import type { Edition } from '../../editions/editions.ts'
import { changeDocuments } from '../calls/identityDocuments.ts'
import type { Host } from '../Host.ts'
import { mailTo } from '../outbox/Outbox.ts'
import type { UserRecord } from '../records/Records.ts'

const approve = (host: Host, user: UserRecord, userApproved: boolean) => {
  const changed = host.records.changeUser(user.id, { userApproved })
  host.live.push(user.id, 'UserApproved', changed)
  return changed
}

/**
 * What the reviewer of identity documents can decide, by the names in /control. Pictures are deleted when they are no
 * longer needed.
 */
export const reviews: Readonly<Record<string, (host: Host, edition: Edition, user: UserRecord) => void>> = {
  approve: (host, _, user) => {
    const card = host.records.sentDocuments.get(user.id)?.identificationCards?.card
    if (card) host.records.identityCards.set(user.id, card)
    host.records.sentDocuments.delete(user.id)
    approve(host, user, true)
    mailTo(host.outbox, user, 'User_Admin_Approved')
  },

  /** The user must send all documents again. */
  refuse: (host, edition, user) => {
    host.records.sentDocuments.delete(user.id)
    const none = { identificationCards: [], signatures: [], verificationPhotos: [] }
    changeDocuments(host, edition, approve(host, user, false), none)
    mailTo(host.outbox, user, 'Documents_Refused')
  },

  /** The user must send another ID. The other documents stay. */
  'another-id': (host, edition, user) => {
    const { identificationCards: _, ...others } = host.records.sentDocuments.get(user.id) ?? {}
    host.records.sentDocuments.set(user.id, others)
    changeDocuments(host, edition, user, { identificationCards: [] })
    mailTo(host.outbox, user, 'Another_ID_Wanted')
  },
}
