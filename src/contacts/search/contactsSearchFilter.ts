import type { ContactEntry } from '../ContactEntry'

export interface ContactsSearch {
  readonly contacts: readonly ContactEntry[]
  readonly text: string
}

/** Keeps who has a name with the text in one of its words, or an address or number that begins with it. */
export const contactsSearchFilter = ({ contacts, text }: ContactsSearch) => {
  const wanted = text.toLowerCase()
  return contacts.filter(
    ({ email, name, phoneKey }) =>
      name
        .toLowerCase()
        .split(' ')
        .some((word) => word.includes(wanted)) || (email || phoneKey || '').toLowerCase().startsWith(wanted),
  )
}
