import type { ContactEntry } from '../ContactEntry'
import type { ContactsState } from '../ContactsStore'

export interface ContactSection {
  readonly kind: 'recent' | 'device'
  readonly contacts: readonly ContactEntry[]
  /** Search results are shown as one list, without titles in between. */
  readonly hasTitle: boolean
}

/** Recent people first, then the phone's address book. A section without people says why it is empty. */
export const contactSections = (state: ContactsState, hasAddressBook: boolean): ContactSection[] => {
  const isSearching = state.search !== null
  const { contacts, recentContacts } = state.search ?? state
  const recent: ContactSection = {
    kind: 'recent',
    contacts: recentContacts,
    hasTitle: !isSearching || !hasAddressBook,
  }
  const hasRecent =
    recentContacts.length > 0 || state.recentContacts.length > 0 || state.recentLoadState === 'failed'
  if (!hasAddressBook) return hasRecent ? [recent] : []

  const isFound = recentContacts.length + contacts.length > 0
  const device: ContactSection = { kind: 'device', contacts, hasTitle: !isSearching || !isFound }
  if (isSearching)
    return isFound ? [recent, device].filter((section) => section.contacts.length > 0) : [device]
  return hasRecent ? [recent, device] : [device]
}
