import type { ContactEntry } from '../ContactEntry'

interface ContactsSearch {
  readonly contacts: readonly ContactEntry[]
  readonly text: string
}

/** Keeps who has the text in their name, an address that begins with it, or a number in which it stands. */
export const contactsSearchFilter = ({ contacts, text }: ContactsSearch) => {
  const wanted = text.toLowerCase()
  // As people write numbers: "(210) 555".
  const digits = /^[\d\s()+.-]+$/.test(text) ? text.replace(/\D/g, '') : ''
  return contacts.filter(
    ({ email, name, phoneKey }) =>
      name.toLowerCase().includes(wanted) ||
      (email ? email.toLowerCase().startsWith(wanted) : digits !== '' && phoneKey?.includes(digits)),
  )
}
