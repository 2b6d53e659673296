import type { ContactEntry } from '../ContactEntry'

interface ContactsSearch {
  readonly contacts: readonly ContactEntry[]
  readonly text: string
}

/** Keeps the contacts whose name or number contains the text, or whose e-mail address begins with it. */
export const contactsSearchFilter = ({ contacts, text }: ContactsSearch) => {
  const wanted = text.toLowerCase()
  // Numbers are typed as they are shown, such as "(210) 555" and "0917 555". The stored ones have no 0 in front.
  const digits = /^[\d\s()+.-]+$/.test(text) ? text.replace(/\D/g, '').replace(/^0+/, '') : ''
  return contacts.filter(
    ({ email, name, phoneKey }) =>
      name.toLowerCase().includes(wanted) ||
      (email ? email.toLowerCase().startsWith(wanted) : digits !== '' && phoneKey?.includes(digits)),
  )
}
