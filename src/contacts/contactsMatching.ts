import type { ContactEntry } from './ContactEntry'

/** Keeps who has the text in their name, or an address or number that begins with it. */
export const contactsMatching = (text: string, contacts: readonly ContactEntry[]) => {
  const wanted = text.toLowerCase()
  return contacts.filter(
    ({ email, name, phoneKey }) =>
      name.toLowerCase().includes(wanted) || (email || phoneKey || '').toLowerCase().startsWith(wanted),
  )
}
