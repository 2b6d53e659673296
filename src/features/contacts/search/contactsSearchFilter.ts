import type { ContactEntry } from '../ContactEntry'

interface ContactsSearch {
  readonly contacts: readonly ContactEntry[]
  readonly text: string
}

/** Keeps the contacts whose name or number contains the text, or whose e-mail address begins with it. */
export const contactsSearchFilter = ({ contacts, text }: ContactsSearch) => {
  const wanted = text.toLowerCase()
  // Numbers are typed with brackets and spaces, such as "(210) 555".
  const digits = /^[\d\s()+.-]+$/.test(text) ? text.replace(/\D/g, '') : ''
  return contacts.filter(
    ({ email, name, phoneKey }) =>
      name.toLowerCase().includes(wanted) ||
      (email ? email.toLowerCase().startsWith(wanted) : digits !== '' && phoneKey?.includes(digits)),
  )
}
