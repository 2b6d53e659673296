import type { ContactEntry } from '../ContactEntry'

export interface ContactsSearch {
  readonly contacts: readonly ContactEntry[]
  readonly text: string
}

/** Keeps who has the text in their name, or an address or number that begins with it. */
export const contactsSearchFilter = ({ contacts, text }: ContactsSearch) => {
  const wanted = text.toLowerCase()
  return contacts.filter(
    ({ email, name, phoneKey }) =>
      name.toLowerCase().includes(wanted) || (email || phoneKey || '').toLowerCase().startsWith(wanted),
  )
}
