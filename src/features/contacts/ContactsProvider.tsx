import { type ReactNode, useContext, useEffect, useState } from 'react'
import { ConfigContext, MetadataContext, UserContext } from '../../core/contexts/contexts'
import { providedContext } from '../../core/contexts/providedContext'
import { outcomeOf } from '../../core/services/outcomeOf'
import { request } from '../../core/services/request'
import { isPhoneShell } from '../../core/services/shell'
import { useStore } from '../../core/services/useStore'
import type { RecentCounterparty } from './ContactEntry'
import { ContactsStore } from './ContactsStore'
import { deviceContactsOf } from './deviceContacts'
import { startSearchWorker } from './search/searchContacts'

const ContactsContext = providedContext<ContactsStore>()

const fetchRecentContacts = async (userID: number) => {
  const outcome = await outcomeOf<readonly RecentCounterparty[]>(
    request.get(`/server/wallet/user/${userID}/recentUsersTransactedWith`).timeout(10_000),
  )
  if (outcome.kind === 'done' && Array.isArray(outcome.value)) return outcome.value
  throw new Error('The recent contacts did not load')
}

/** Keeps the contacts of one user. Mount it with the user's id as its key, so that the next user doesn't see them. */
export function ContactsProvider({ children }: { readonly children: ReactNode }) {
  const { webworkers } = useContext(ConfigContext)
  const { appId } = useContext(MetadataContext)
  const { id } = useContext(UserContext)
  const [store] = useState(
    () =>
      new ContactsStore({
        device: deviceContactsOf(appId),
        fetchRecent: () => fetchRecentContacts(id),
      }),
  )
  useEffect(() => {
    if (id !== 0) void store.loadRecentContacts()
  }, [id, store])
  useEffect(() => {
    if (isPhoneShell && !webworkers?.disabled) startSearchWorker()
  }, [webworkers])
  return <ContactsContext value={store}>{children}</ContactsContext>
}

export const useContactsStore = () => useContext(ContactsContext)

export const useContacts = () => useStore(useContactsStore())
